/*
 * Turns a booking and its view into labelled lines, and those lines into the text that is copied
 * or sent. The card on the share sheet picks the same lines by key, while `summaryText` walks
 * through them in the order of the object's properties. That order is therefore part of the
 * message: moving a property moves its line.
 */
import { strings, type TextKey } from '@/core/texts';
import type { ReceiptView } from '@/domain/onlineBookings';
import type { OnlineReceipt } from '@/domain/records';

/** One line of what a passenger is told. */
export interface SummaryLine {
  /**
   * Without a colon, which is added where the line is put together.
   */
  label?: string;
  /** The part that stands out. */
  strong?: string;
  /**
   * Follows `strong` directly, so it brings its own separator, as in ` - BX Miền Đông`.
   */
  rest?: string;
}

/**
 * The amount is already formatted, such as `550.000`.
 */
const money = (amount: string) => `${amount} đ`;

/** The booking in lines, in the order in which passengers read them. */
export function summaryLines(receipt: OnlineReceipt, view: ReceiptView) {
  const named = (key: TextKey, line: SummaryLine): SummaryLine => ({ label: strings(key), ...line });
  const seat = strings('text_seat').toLowerCase();
  // Three open seats read `Số lượng ghế: 3`, two fixed ones `2 ghế: A1, A2`.
  const { pickUp, dropOff, seatCount } = view;
  return {
    trip: { strong: view.trip },
    seats: receipt.hasOpenSeats
      ? { label: `${strings('text_quantity')} ${seat}`, rest: String(seatCount) }
      : { label: `${seatCount} ${seat}`, strong: view.seats },
    name: named('text_full_name', { strong: receipt.name }),
    phone: named('text_phone', { strong: receipt.phone }),
    email: named('text_email', { rest: receipt.email }),
    note: named('text_note', { rest: receipt.note }),
    pickUp: named('text_short_pick_up', { strong: pickUp.time, rest: ` - ${pickUp.name}` }),
    pickUpTransfer: named('text_short_transit_pick_up', { rest: pickUp.transfer }),
    dropOff: named('text_short_drop_off', { strong: dropOff.time, rest: ` - ${dropOff.name}` }),
    dropOffTransfer: named('text_short_transit_drop_off', { rest: dropOff.transfer }),
    fare: named('text_price_ticket', { rest: money(view.fare) }),
    surcharge: named('text_surcharge', { rest: money(view.surcharge) }),
    discount: named('text_discount', { rest: money(view.discount) }),
    total: named('text_total_price', { strong: money(view.price) }),
    payment: named('text_payment_info', { strong: view.payment }),
    expiry: { rest: receipt.expiredTime && `${strings('text_expired_time')} ${receipt.expiredTime}` },
  } satisfies Record<string, SummaryLine>;
}

/**
 * `satisfies` keeps the exact keys, so a misspelt line name in a consumer does not compile.
 */
export type SummaryLines = ReturnType<typeof summaryLines>;

/**
 * Without a label the colon goes too; without a value the label stays.
 */
const lineText = ({ label, strong = '', rest = '' }: SummaryLine) => (label ? `${label}: ` : '') + strong + rest;

/** So passengers have always got it: each line but the first is indented. */
const LINE_END = `\n${' '.repeat(8)}`;

/**
 * Empty lines are not filtered out, so there are sixteen even without an expiry.
 */
export const summaryText = (lines: SummaryLines) => Object.values<SummaryLine>(lines).map(lineText).join(LINE_END);
