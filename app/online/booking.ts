import { useState } from 'react';
import { DialogAlertHolder, Toast } from '@/core/dialogs';
import { quiet, readReply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { alertText, strings } from '@/core/texts';
import { KWBConverter } from '@/data/records';
import { readReceipts, SequenceStore } from '@/data/stores';
import { narrowReceipt } from '@/domain/onlineBookings';
import { TicketStatus, type OnlineReceipt } from '@/domain/records';
import { ticketQuery } from '@/domain/tickets';

/** Something that the user waits for, and hears of when it fails. */
export const aloud = { showLoading: true, alertOnError: true };

/** The booking is not what the list says any more: the user is told, and the list read again. */
export function tellGone() {
  DialogAlertHolder.alert(...alertText('canceled_ticket'));
  void SequenceStore.reload();
}

/** Tells later whether the user is still on the same screen. A late answer opens nothing over another one. */
export function staying() {
  const { currentRouteName } = AppSession;
  return () => currentRouteName === AppSession.currentRouteName;
}

/** The tickets of a booking, also those of its way back. */
export const readBookedTickets = async (code: string) =>
  readReply(
    await KWBOpx.getTicket(ticketQuery(AppSession.userInfo.companyId ?? '', code), quiet),
    ({ data }) => KWBConverter.convertTicket(data?.tickets) ?? [],
  );

/** Whether the office has answered is known by the tickets alone: a card says what its tab lists. */
async function readAnswer({ code, ticketIds, isConfirmed }: OnlineReceipt): Promise<boolean> {
  const tickets = await readBookedTickets(code);
  const own = tickets.ok ? tickets.data.filter(({ id }) => ticketIds.includes(id)) : [];
  return own.length > 0 ? own.every((ticket) => ticket.isConfirmed) : isConfirmed;
}

/** A booking as it is now: a colleague may have written on it. One that was cancelled meanwhile is told as such. */
export async function readNow(listed: OnlineReceipt): Promise<OnlineReceipt | undefined> {
  const { index } = SequenceStore.query;
  const [reply, isConfirmed] = await Promise.all([readReceipts([listed.code], aloud), readAnswer(listed)]);
  if (!reply.ok) return undefined;
  const receipt = reply.data[0] && narrowReceipt(reply.data[0], index);
  if (receipt && receipt.status !== TicketStatus.CANCELLED && receipt.ticketIds.length > 0) {
    return { ...receipt, isConfirmed };
  }
  tellGone();
  return undefined;
}

/** What a user goes by who moves a booking or gives its money back. */
const keyOf = ({ routeId, date, time, status, isConfirmed, ticketIds, seatCodes }: OnlineReceipt) =>
  JSON.stringify([routeId, date, time, status, isConfirmed, ticketIds, [...seatCodes].sort()]);

/**
 * The booking that a screen acts on, as the user saw it. `check` reads it before anything is sent: one that has changed
 * is shown and told, and the next press counts.
 */
export function useSeenReceipt() {
  const [receipt, setReceipt] = useState(() => SequenceStore.target);
  async function check(): Promise<boolean> {
    const now = receipt && (await readNow(receipt));
    if (!receipt || !now) return false;
    if (keyOf(now) === keyOf(receipt)) return true;
    setReceipt(now);
    Toast.show(strings('toast_changed_booking'));
    void SequenceStore.reload();
    return false;
  }
  return { receipt, check, version: receipt && keyOf(receipt) };
}
