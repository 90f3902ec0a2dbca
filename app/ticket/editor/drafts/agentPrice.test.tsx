import { agentAmounts, depositOf, previewOf } from './agentPrice';
import { agents, booked, editorAfter, ticketWith, trip } from './testing';

describe('an agent’s price', () => {
  const seat = { ...booked, fare: 200_000, discount: 20_000, surcharge: 10_000, eatingFare: 30_000 };
  const sale = (depositAmount: number, agent = agents.hoa) =>
    editorAfter(
      [ticketWith({ ...seat, depositAmount })],
      { type: 'picked', choice: { agent } },
      {
        type: 'amountTyped',
        field: 'surcharge',
        text: '9',
      },
    ).drafts;

  test('is reckoned from the fare without the meal', () => {
    const drafts = sale(0);
    expect(previewOf(trip, drafts, '71')).toEqual({
      trip_id: '12',
      trip_date: '2026-03-10 22:30',
      seats: [{ fare: 200_000, operator_discount: 20_000, surcharge: 9, ticketId: '1', rootFare: 180_009 }],
      agent_id: '71',
    });
    expect(agentAmounts(drafts, new Map([['71', [18_000]]])).get('1')).toEqual({
      originalAmount: 162_009,
      depositAmount: 0,
    });
    expect(agentAmounts(drafts, new Map([['72', [18_000]]])).size).toBe(0);
  });

  test.each([
    ['nothing', 0, agents.hoa, 0],
    ['all, for an agent who does not collect', 0, agents.tam, 210_009],
    ['a stored sum that follows the total', 50_000, agents.hoa, 40_009],
    ['a stored debt as it is', -50_000, agents.tam, -50_000],
  ])('leaves the company to collect %s', (_name, stored, agent, expected) => {
    const [draft] = sale(stored, agent);
    expect(draft && depositOf(draft)).toBe(expected);
  });
});
