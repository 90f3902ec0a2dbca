import { agentAmounts, agentSeat, pricePreview } from './agentPrice';
import { ticketWith } from './testing';

const trip = { baseId: '12', date: '2026-03-10', time: '22:30' };
const hoa = { id: '71', moneyCollector: 1 };
const tam = { id: '72', moneyCollector: 2 };
const costs = { fare: 200_000, discount: 20_000, surcharge: 10_000, eatingFare: 30_000 };
const booked = ticketWith({ ...costs, id: '1', couponValue: 20_000, totalTickets: 2 });

test('a commission is reckoned from the price without the meal', () => {
  expect(pricePreview(trip, [agentSeat(booked, hoa)], '71')).toEqual({
    trip_id: '12',
    trip_date: '2026-03-10 22:30',
    seats: [{ fare: 200_000, operator_discount: 30_000, surcharge: 10_000, ticketId: '1', rootFare: 180_000 }],
    agent_id: '71',
  });
});

test.each([
  ['a new one', {}, hoa, 200_000, 162_000, 0],
  ['a new one, for whose agent the company collects', {}, tam, 200_000, 162_000, 210_000],
  ['one of three that share a coupon', { totalTickets: 3 }, tam, 200_000, 165_333, 213_333],
  ['one that became dearer', { originalAmount: 162_000 }, hoa, 250_000, 212_000, 0],
  ['one of which the company collects a part', { depositAmount: 50_000 }, hoa, 250_000, 212_000, 100_000],
  [
    'one that was booked for an agent for whom the company collects',
    { depositAmount: 210_000, paymentType: 6, paymentInfo: '6:Đại lý:72|3|TAM' },
    hoa,
    200_000,
    162_000,
    0,
  ],
  ['one with a debt', { depositAmount: -50_000 }, tam, 250_000, 212_000, -50_000],
  [
    'a paid one, whose price stands in the books',
    { status: 2, originalAmount: 150_000 },
    tam,
    250_000,
    150_000,
    260_000,
  ],
])('an agent owes for %s', (_name, fields, agent, fare, originalAmount, depositAmount) => {
  const seat = agentSeat({ ...booked, ...fields }, agent, { fare, discount: booked.discount });
  expect(agentAmounts([seat], new Map([[agent.id, [18_000]]])).get('1')).toEqual({ originalAmount, depositAmount });
  expect(agentAmounts([seat], new Map([['other', [18_000]]])).size).toBe(0);
});
