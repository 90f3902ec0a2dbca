import { createWorld } from '../backend/world';
import { addDays } from '../backend/world/clock';
import { clerk } from '../backend/world/seeds/sell';
import { figuresOf } from '../backend/world/sales/figures';
import { changeTickets } from '../backend/world/tickets/ticketChanges';

const median = (times: readonly number[]) => [...times].sort((a, b) => a - b)[Math.floor(times.length / 2)] ?? 0;

function within(title: string, goal: number, rounds: number, work: () => unknown) {
  const times = Array.from({ length: rounds }, () => {
    const start = performance.now();
    work();
    return performance.now() - start;
  });
  const time = median(times);
  console.log(`${time <= goal ? '✓' : '✗'} ${time.toFixed(1).padStart(6)} ms (goal ${goal})  ${title}`);
}

console.log('\nLocal back end, whose starts every journey waits for');
within('a world begins', 130, 11, () => createWorld());
const world = createWorld();
const [ticket] = world.tickets;
const seller = clerk(world, ticket?.companyId ?? 0);
within('a ticket changes', 0.3, 101, () => changeTickets(world, seller, [{ id: ticket?.id, note: 'Đón trễ' }]));
const today = world.clock.day();
within('figures of 400 days, asked for the first time', 300, 1, () => figuresOf(world, addDays(today, -400), today));
