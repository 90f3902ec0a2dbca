import { useState } from 'react';
import { DialogAlertHolder, Toast } from '@/core/dialogs';
import { overlayOnly, quiet, readReply, tellFailure, together, type Failure } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { alertText, strings } from '@/core/texts';
import { KWBConverter } from '@/data/records';
import { readReceipts, SequenceStore } from '@/data/stores';
import { formState, isKnown, narrowReceipt, type BookingNow } from '@/domain/onlineBookings';
import { TicketStatus, type OnlineReceipt } from '@/domain/records';
import { ticketQuery } from '@/domain/tickets';

/** Something that the user waits for, and hears of when it fails. */
export const aloud = { showLoading: true, alertOnError: true };

/** The booking is not what the list says any more: the user is told, and the list read again. */
export function tellGone() {
  DialogAlertHolder.alert(...alertText('canceled_ticket'));
  void SequenceStore.reload();
}

/** The tickets of a booking, also those of its way back. */
const readBookedTickets = async (code: string) =>
  readReply(
    await KWBOpx.getTicket(ticketQuery(AppSession.userInfo.companyId ?? '', code), quiet),
    ({ data }) => KWBConverter.convertTicket(data?.tickets) ?? [],
  );

/**
 * A booking as it is now: a colleague may have written on it. One that was cancelled meanwhile is told as such. Whether
 * the office has answered is known by the tickets alone: a card says what its tab lists. `unread` hears of one that could
 * not be read.
 */
export async function readNow(
  listed: OnlineReceipt,
  unread: (failure: Failure) => void = tellFailure,
): Promise<BookingNow | undefined> {
  const { index } = SequenceStore.query;
  const reply = await together(readReceipts([listed.code], overlayOnly), readBookedTickets(listed.code));
  if (!reply.ok) {
    unread(reply);
    return undefined;
  }
  const [[found], tickets] = reply.data;
  const receipt = found && narrowReceipt(found, index);
  if (!receipt || receipt.status === TicketStatus.CANCELLED || receipt.ticketIds.length === 0) {
    tellGone();
    return undefined;
  }
  const booked = tickets.filter(({ status }) => status !== TicketStatus.CANCELLED);
  const own = booked.filter(({ id }) => receipt.ticketIds.includes(id));
  const isConfirmed = own.length > 0 ? own.every((ticket) => ticket.isConfirmed) : listed.isConfirmed;
  return { ...receipt, booked, isConfirmed };
}

/** The user goes on from what is shown and told now. */
export function tellChanged(now: BookingNow) {
  SequenceStore.setTarget(now);
  Toast.show(strings('toast_changed_booking'));
  void SequenceStore.reload();
}

/**
 * Whether a card still tells what the booking is. Otherwise the user is told, and the next press counts, also while the
 * search goes on listing the old state.
 */
export function isOnCard(listed: OnlineReceipt, now: BookingNow): boolean {
  if (isKnown(now, [listed, SequenceStore.target])) return true;
  tellChanged(now);
  return false;
}

/**
 * The booking that a screen acts on, as the user saw it. `check` reads it before anything is sent, and gives it as it is
 * now: one that has changed is shown and told, and the next press counts.
 */
export function useSeenReceipt() {
  const [receipt, setReceipt] = useState(() => SequenceStore.target);
  async function check(): Promise<BookingNow | undefined> {
    const now = receipt && (await readNow(receipt));
    if (!receipt || !now || formState(now) === formState(receipt)) return now;
    setReceipt(now);
    tellChanged(now);
    return undefined;
  }
  return { receipt, check, version: receipt && formState(receipt) };
}
