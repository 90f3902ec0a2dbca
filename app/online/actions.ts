import { DateUtil } from '@/core/dates';
import { DialogAlertHolder } from '@/core/dialogs';
import { quiet } from '@/core/http';
import { latest } from '@/core/latest';
import { ask, RootNavigation } from '@/core/navigation';
import { KWBCache } from '@/core/runtime';
import { KWBTracking } from '@/core/services';
import { AppSession, onCompanyCleared } from '@/core/session';
import { KWBHandler } from '@/core/system';
import { alertText, strings } from '@/core/texts';
import { readReceipts, SequenceStore, SessionStore, TicketStore } from '@/data/stores';
import { updateReceipt } from '@/data/tickets';
import { openSessionTrip, showOnMap, stopsOf, tellUnreachable } from '@/data/trips';
import { narrowReceipt } from '@/domain/onlineBookings';
import { TicketStatus, type OnlineReceipt, type TripTicket } from '@/domain/records';
import { isSameTrip } from '@/domain/trips';
import type { ReceiptAction } from './card/ReceiptItem';

const aloud = { showLoading: true, alertOnError: true };

/** The booking is not what the list says any more: the user is told, and the list read again. */
function tellGone() {
  DialogAlertHolder.alert(...alertText('canceled_ticket'));
  void SequenceStore.reload();
}

/** Tells later whether the user is still on the same screen. A late answer opens nothing over another one. */
function staying() {
  const { currentRouteName } = AppSession;
  return () => currentRouteName === AppSession.currentRouteName;
}

/**
 * Goes to the trip of a booking. Resolves to those of its tickets that are still on it: by their ids, since a seat may
 * have been sold again.
 */
async function openTickets({ routeId, date, time, fromId, toId, ticketIds }: OnlineReceipt) {
  const isHere = staying();
  TicketStore.reset();
  const opened = await openSessionTrip({ routeId, date, time, stopsOn: stopsOf({ fromId, toId }) }, aloud);
  tellUnreachable(opened);
  if (!opened.trip) return undefined;
  void TicketStore.fetchFare();
  const outcome = await TicketStore.fetchTicket(aloud);
  if (outcome !== 'loaded' || !isHere() || !isSameTrip(opened.trip, SessionStore.trip)) return undefined;
  const tickets = TicketStore.tickets.filter(({ id }) => ticketIds.includes(id));
  if (tickets.length > 0) return tickets;
  tellGone();
  return undefined;
}

async function editTickets(receipt: OnlineReceipt) {
  const tickets = await openTickets(receipt);
  if (!tickets) return;
  TicketStore.select(tickets);
  const hasChanged = await ask('TicketDetail', { mode: 'detail' });
  // The editor leaves them selected, and the seat map would open with them.
  TicketStore.reset();
  if (hasChanged) void SequenceStore.reload();
}

/** The user has gone to the seat map to move a booking, and comes back from there. */
let isMoving = false;

function forgetWayBack() {
  if (isMoving) KWBCache.appNavigation = {};
  isMoving = false;
}
onCompanyCleared(forgetWayBack);

const idOf = ({ id }: TripTicket) => id;

async function moveTickets(receipt: OnlineReceipt) {
  const tickets = await openTickets(receipt);
  if (!tickets) return;
  showOnMap({ tickets: tickets.map(idOf), move: true });
  KWBCache.appNavigation = { name: 'Home', param: { screen: 'Online' } };
  isMoving = true;
}

/** The tab is shown again: the way back to it is used up, however the user got here. */
export function comeBack() {
  if (!isMoving) return;
  forgetWayBack();
  void SequenceStore.reload();
}

/** Tells the maker's statistics; nobody waits for it, nor hears of a failure. */
function trackConfirmation({ code, seatCodes, tickets }: OnlineReceipt) {
  if (!KWBCache.appConfigData.isTrackingConfirmTicket) return;
  const event = {
    username: AppSession.userUsername,
    tenant_id: AppSession.userInfo.companyId,
    app_name: 'plq',
    page: 'ticket-manager',
    event_name: 'confirm_ticket',
    path: '',
    querystring: '',
    int_field_1: seatCodes.length,
    text_field_1: code,
    text_field_2: tickets.map(({ seat }) => seat).join(','),
  };
  void KWBTracking.trackEvent(event, quiet);
}

/** A booking as it is now: a colleague may have written on it. One that was cancelled meanwhile is told as such. */
async function readNow({ code }: OnlineReceipt): Promise<OnlineReceipt | undefined> {
  const { index } = SequenceStore.query;
  const reply = await readReceipts([code], aloud);
  if (!reply.ok) return undefined;
  const receipt = reply.data[0] && narrowReceipt(reply.data[0], index);
  if (receipt && receipt.status !== TicketStatus.CANCELLED && receipt.ticketIds.length > 0) return receipt;
  tellGone();
  return undefined;
}

async function confirm(listed: OnlineReceipt) {
  const receipt = await readNow(listed);
  if (!receipt) return;
  const isWritten = await updateReceipt(receipt, {
    is_opx_confirmed: 1,
    sold_date: DateUtil.getMoment(),
    partner_code: receipt.partnerCode,
    snote: receipt.operatorNote,
  });
  if (!isWritten) return;
  SequenceStore.setConfirmed(receipt.code);
  trackConfirmation(receipt);
  void SequenceStore.reload();
}

/** Writes on a booking and reads the list again. */
export async function change(receipt: OnlineReceipt, changes: Readonly<Record<string, unknown>>) {
  if (await updateReceipt(receipt, changes)) void SequenceStore.reload();
}

function open(name: 'ReceiptChange' | 'ReceiptCancel', receipt: OnlineReceipt) {
  SequenceStore.setTarget(receipt);
  RootNavigation.navigate(name);
}

/** What the office writes itself, in a sheet with one field. */
export type EditedField = 'partnerCode' | 'note';

interface Host {
  openShare: (receipt: OnlineReceipt) => void;
  edit: (field: EditedField, receipt: OnlineReceipt) => void;
}

/** All that can be done with a booking on the tab. */
export function receiptActions({
  openShare,
  edit,
}: Host): Readonly<Record<ReceiptAction, (receipt: OnlineReceipt) => void>> {
  // Whoever goes on writing from an old text would wipe out what a colleague has added.
  const editNow = (field: EditedField, listed: OnlineReceipt) =>
    latest(edit, async (isLatest) => {
      const isHere = staying();
      const receipt = await readNow(listed);
      if (receipt && isLatest() && isHere()) edit(field, receipt);
    });
  return {
    update: (receipt) => void editTickets(receipt),
    trip: (receipt) => void moveTickets(receipt),
    seats: (receipt) => open('ReceiptChange', receipt),
    cancel: (receipt) => open('ReceiptCancel', receipt),
    call: ({ phone }) => void KWBHandler.dial(phone),
    uncalled: (receipt) => void change(receipt, { customer_status: receipt.isUncalled ? 0 : 1 }),
    partnerCode: (receipt) => void editNow('partnerCode', receipt),
    note: (receipt) => void editNow('note', receipt),
    share: openShare,
    confirm: (receipt) =>
      DialogAlertHolder.alert(...alertText('confirm_ticket'), [
        { text: strings('button_share'), onPress: () => openShare(receipt) },
        { text: strings('button_confirm'), onPress: () => void confirm(receipt) },
      ]),
  };
}
