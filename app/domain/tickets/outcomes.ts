import type { TicketRecord, TripRecord } from '@/domain/records';
import type { TicketAbility, TicketUser } from './access';

/** The change of one ticket: its id and only the fields that change. */
export interface TicketEntry {
  id: string;
  /** A colleague's newer change is not overwritten. */
  row_version?: string;
  [field: string]: unknown;
}

/** Why an action is not done, as the key of its text; some refusals are silent. */
export type RefusalText =
  | 'error_after_ticket'
  | 'error_cancel_add_coupon_ticket'
  | 'error_cancel_cancel_fee_ticket'
  | 'error_cancel_exported_booked_ticket'
  | 'error_cancel_exported_paid_ticket'
  | 'error_cancel_idled_booked_ticket'
  | 'error_cancel_idled_paid_ticket'
  | 'error_exported_ticket'
  | 'error_idled_ticket'
  | 'error_move_cancel_fee_ticket'
  | 'error_move_exported_ticket'
  | 'error_move_idled_ticket'
  | 'error_move_to_exported_ticket'
  | 'error_print_not_customer_info_ticket'
  | 'error_print_only_once_ticket'
  | 'error_valid_boarding_ticket'
  | 'error_valid_error_duplicate_ticket'
  | 'error_valid_error_incorrect_ticket'
  | 'error_valid_error_ticket_contract'
  | 'error_valid_ticket'
  | 'error_view_confirmed_ticket'
  | 'error_view_exported_ticket'
  | 'error_view_idled_ticket'
  | 'text_cancelled_trip'
  | 'toast_not_permission';

export interface Refusal {
  kind: 'refuse';
  text?: RefusalText;
  /** The selection goes too */
  isSelectionDropped?: boolean;
}

/** What comes once the service has taken a write and the tickets are read again. */
export type FollowUp = 'dropSelection' | 'openPrinter' | 'printPaid';

export interface Write {
  kind: 'write';
  tickets: TicketEntry[];
  then?: FollowUp;
  /** Paid by the user's agent, whose price for them has to be asked for before anything is sent */
  unpriced?: Selection;
}

export type Outcome =
  | Write
  | Refusal
  | { kind: 'open'; screen: 'TicketCancel' }
  | { kind: 'start'; mode: 'adding' | 'moving' }
  /** `tickets` are those that the question is about */
  | { kind: 'ask'; question: 'boarding' | 'payment'; tickets: readonly TicketRecord[]; yes: Write };

export const refuse = (text?: RefusalText): Refusal => ({ kind: 'refuse', text });

/** The tickets acted on, the one that the user opened first. */
export type Selection = readonly TicketRecord[];

export type TripState = Pick<TripRecord, 'closeStatus'> & Partial<Pick<TripRecord, 'infoStatus'>>;

/** Buttons are not drawn without the right; a press that comes another way is refused. */
export const missing = (user: TicketUser, ability: TicketAbility) =>
  user.can(ability) ? undefined : refuse('toast_not_permission');

export const entryOf = ({ id, rowVersion }: Pick<TicketRecord, 'id' | 'rowVersion'>, fields: object): TicketEntry => ({
  id,
  row_version: rowVersion,
  ...fields,
});
