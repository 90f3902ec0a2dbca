import { control, openCase, openCompany, requests, signIn } from '../testing/company';
import { Toast } from '@/core/dialogs';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { TicketStore } from '@/data/stores';
import type { TripRecord, TripTicket } from '@/domain/records';
import { agentSeat, printTickets } from '@/domain/tickets';
import type { Backend } from '../../../backend/server';
import { officePayment } from '../../../backend/world/tickets/payments';
import { moveTicket, readAgentAmounts, ticketUser, withAgentPrices } from '.';

let backend: Backend;
let trip: TripRecord;

beforeAll(async () => void (backend = await openCompany()));
beforeEach(async () => {
  await control('reset');
  await control('rights', { user: 'agent.demo', grant: ['5007'] });
  await signIn('agent.demo');
  trip = await openCase(backend, 'agentToday');
});
afterAll(() => backend.close());

const loseThePrice = () => control('next', { path: '/comi/discount/preview', status: 500, times: 9 });

/** Sold by the agent, and paid by nobody. */
const booking = () => TicketStore.tickets.find(({ status, code }) => status === 1 && code !== '') as TripTicket;

test('a ticket that no agent has priced is paid before printing at the agent’s price, or not at all', async () => {
  const told: string[] = [];
  Toast.setShowFunc((text) => told.push(text));
  const user = { ...ticketUser(), can: () => true };
  const rules = { printTicketPayment: true, isPaymentWaived: false };
  const outcome = printTickets([booking()], { closeStatus: 0 }, user, rules, Date.now());
  if (outcome.kind !== 'ask') throw new Error('Nobody is asked for the money');
  expect(await withAgentPrices(outcome.yes)).toMatchObject([{ status: 2, payment_type: 6, original_amount: 162_000 }]);
  await loseThePrice();
  expect(await withAgentPrices(outcome.yes)).toBeUndefined();
  expect(told).toEqual([strings('error_unknown_original_amount')]);
});

test.each([
  ['follows a dearer seat', 150_000, true, false, [180_000, 162_000, 80_000]],
  ['waits to be asked for, when nobody answers', 150_000, true, true, [180_000, 0, 80_000]],
  ['stays as agreed for a seat of the same fare', 180_000, true, false, [180_000, 150_000, 50_000]],
  ['stays where fares do not follow the seat', 150_000, false, false, [150_000, 150_000, 50_000]],
])('what an agent is to pay for a moved booking %s', async (_name, fare, isRepriced, isLost, expected) => {
  AppSession.systemConfig.allowChangePriceWhenMoveTicket = isRepriced;
  const agent = backend.world.offices.find(({ id }) => id === Number(AppSession.userInfo.agentId));
  const stored = backend.world.tickets.find(({ id }) => id === Number(booking().id));
  if (!agent || !stored) throw new Error('The agent has sold nothing');
  const agreed = { originalAmount: 150_000, collectingAmount: 50_000 };
  Object.assign(stored, { fare, paymentType: 6, paymentInfo: officePayment(agent), ...agreed });
  await TicketStore.fetchTicket();
  if (isLost) await loseThePrice();
  await moveTicket(booking(), trip, 'C08|1|2|5');
  expect(stored.seatCode).toBe('C08|1|2|5');
  expect([stored.fare, stored.originalAmount, stored.collectingAmount]).toEqual(expected);
});

test('a full coach is priced by several short questions, each seat at its own fare', async () => {
  const agent = { id: AppSession.userInfo.agentId ?? '' };
  const fares = Array.from({ length: 45 }, (_, index) => 100_000 + index * 1000);
  const seats = fares.map((fare, index) => agentSeat({ ...booking(), id: String(index), fare }, agent));
  const reply = await readAgentAmounts(trip, seats);
  const owed = reply.ok ? fares.map((_, index) => reply.data.get(String(index))?.originalAmount) : [];
  expect(owed).toEqual(fares.map((fare) => fare * 0.9));
  expect(await requests('/comi/discount/preview')).toHaveLength(3);
});
