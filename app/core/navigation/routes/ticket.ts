import type { Nothing, Screen } from './screen';

/** What the ticket editor is opened with. */
interface EditorParam {
  mode: 'detail' | 'pay';
  /** "denied": the seats are wrong or sold twice. */
  action: 'denied' | 'granted';
  /** The seats cannot stay held when the form is left. */
  disabledHoldButton: boolean;
  /** The passenger of the way out. */
  customerInfo: string | undefined;
  incorrectSeat: boolean;
}

/** Tickets. */
export interface TicketScreens {
  TicketDetail: Screen<EditorParam, boolean>;
  TicketCancel: Screen<{ codes: readonly string[] }, boolean>;
  TicketQRPayment: Screen<Nothing, boolean>;
  /** Whose history: tickets by their ids, or by their seats where the opener knows no more. */
  TicketHistory: Screen<{ ids: readonly string[]; codes: readonly string[] }>;
  TicketList: Screen<{ seatInfo: string }>;
}
