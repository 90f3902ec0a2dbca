import { number, text, type Fields } from '../http/fields';
import { forbid, permit } from '../http/scope';
import type { Caller } from '../http/service';
import type { Ticket, World } from '../world';
import { instantOf } from '../world/clock';
import { readMoment } from '../world/moments';
import { isOnline } from '../world/tickets/online';
import { payerId } from '../world/tickets/payments';
import { isMoved, type Pair } from '../world/tickets/ticketChanges';
import { CANCELLED, isLive, isPaid } from '../world/tickets/tickets';
import { departureOf, isSame, writtenTrip } from '../world/trips/trips';

/** The permission codes for what is done before departure, after it, and once the trip is confirmed. */
type Codes = readonly [open: string, departed: string, confirmed?: string];

const toHold: Codes = ['5003', '5015', '5030'];
const toMove: Codes = ['5007', '5032'];
const toCancelBooked: Codes = ['5006', '5033'];
const toCancelPaid: Codes = ['11080', '5034'];

const HOLD_LATE = '5014';
const ARRIVE_ON_DEPARTED = '11094';
const CANCEL_WITH_FEE = '11095';
const MOVE_WITH_FEE = '11096';
const PAY = '5024';
const CHOOSE_PAYMENT = '11079';
const CHANGE_BOOKED_FARE = '11181';
const CHANGE_PAID_FARE = '11082';
const MAKE_CONTRACTS = '11046';
const ANSWER_ONLINE_BOOKINGS = '70006';
const SEES_OWN_TICKETS_ONLY = '11065';
const SEES_OTHER_AGENTS = '5051';

const tripOf = (world: World, ticket: Pick<Ticket, 'tripId' | 'tripDate'>) => writtenTrip(world, departureOf(ticket));
const codeFor = (codes: Codes, closedStatus = 0) => codes[closedStatus] ?? codes[0];

/** Nobody can tell a sale from the seat that a cancelled ticket gets back, for which the right to move is enough. */
export function permitHold(world: World, caller: Caller, asked: Fields) {
  const place = { tripId: number(asked.trip), tripDate: readMoment(text(asked.trip_date)) };
  const trip = tripOf(world, place);
  const others = [codeFor(toMove, trip?.closedStatus), ...(trip?.isContractedBus ? [MAKE_CONTRACTS] : [])];
  permit(caller, codeFor(toHold, trip?.closedStatus), ...others);
  if (instantOf(place.tripDate) < world.clock.now()) permit(caller, HOLD_LATE, ...others);
}

const hasFee = ({ code, cancelFee }: Ticket) => code !== '' && cancelFee > 0;

function permitCancelling(world: World, caller: Caller, { before, after }: Pair) {
  if (!before.code && !isPaid(before)) return;
  permit(caller, codeFor(isPaid(before) ? toCancelPaid : toCancelBooked, tripOf(world, before)?.closedStatus));
  if (hasFee(before) || hasFee(after)) permit(caller, CANCEL_WITH_FEE);
}

function permitMove(world: World, caller: Caller, { before, after }: Pair) {
  permit(caller, codeFor(toMove, tripOf(world, before)?.closedStatus));
  if (hasFee(before)) permit(caller, MOVE_WITH_FEE);
  const isElsewhere = !isSame(departureOf(before), departureOf(after));
  if (isElsewhere && tripOf(world, after)?.closedStatus === 1) permit(caller, ARRIVE_ON_DEPARTED);
}

/** What a new sale costs and how it is paid belongs to the sale; a ticket with a code has been sold. */
function permitMoney(world: World, caller: Caller, { before, after }: Pair) {
  if (!before.code) return;
  if (isPaid(after) && !isPaid(before)) permit(caller, PAY, CHOOSE_PAYMENT);
  const isElsewhere = before.fromId !== after.fromId || before.toId !== after.toId;
  if (before.fare === after.fare || isElsewhere || tripOf(world, before)?.isContractedBus) return;
  permit(caller, isPaid(before) ? CHANGE_PAID_FARE : CHANGE_BOOKED_FARE);
}

/** Whoever may answer an online booking corrects it, too, whichever agent has sold it. */
const mayAnswer = ({ user }: Caller, ticket: Ticket) => isOnline(ticket) && user.rights.has(ANSWER_ONLINE_BOOKINGS);

/** Tickets of other sellers or other agents are out of reach for some. */
function isOutOfReach(caller: Caller, ticket: Ticket): boolean {
  const { user, officeId } = caller;
  if (user.rights.has(SEES_OWN_TICKETS_ONLY) && ticket.createdUser !== user.username) return true;
  if (user.rights.has(SEES_OTHER_AGENTS) || mayAnswer(caller, ticket)) return false;
  return ticket.agentId !== officeId && payerId(ticket.paymentInfo) !== officeId;
}

/** Calls and boarding are noted by everybody. */
const isActedOn = (pair: Pair) =>
  isMoved(pair) || (['status', 'customerInfo', 'fare'] as const).some((name) => pair.before[name] !== pair.after[name]);

/** The right to answer online bookings includes giving them other seats. */
const isAnswer = (caller: Caller, pair: Pair) => isMoved(pair) && mayAnswer(caller, pair.before);

/** Refuses changes of tickets that a right forbids. */
export const permitChanges = (world: World, caller: Caller) => (pairs: readonly Pair[]) => {
  for (const pair of pairs) {
    const { before, after } = pair;
    if (!isLive(before) || !isActedOn(pair) || isAnswer(caller, pair)) continue;
    if (isOutOfReach(caller, before)) forbid();
    if (after.status === CANCELLED) permitCancelling(world, caller, pair);
    else if (isMoved(pair)) permitMove(world, caller, pair);
    else permitMoney(world, caller, pair);
  }
};
