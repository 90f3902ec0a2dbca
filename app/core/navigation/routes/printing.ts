import type { PageParam, Screen } from './screen';

interface PrintParam {
  /** Tickets are printed once: no receipt comes out twice. */
  isOnlyOne: boolean;
}

/** Paper. */
export interface PrintingScreens {
  TicketQuicklyBooking: Screen;
  TicketPrint: Screen<PrintParam & { codes: readonly string[] }>;
  TicketWebPrint: Screen<PageParam & PrintParam>;
  TransitPrint: Screen;
  /** A PDF document as Base64 text. */
  InvoicePrint: Screen<{ data: string }>;
  Print: Screen<PageParam & { dataPrint: readonly object[]; dataInvoice: readonly object[]; user: object }>;
}
