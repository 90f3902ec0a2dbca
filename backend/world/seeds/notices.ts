import { exampleContents } from '../notices/examples';
import { noticeOfTicket } from '../notices/noticeContents';
import { addNotice } from '../notices/notices';
import { isLive } from '../tickets/tickets';
import { departureOf, isSame } from '../trips/trips';
import type { World } from '../world';
import { usersOf } from '../people/users';

const HOUR = 3_600_000;

/** What has gathered in the notification centres of the people who sell. */
export function seedNotices(world: World) {
  const today = world.cases.today;
  const tickets = world.tickets.filter((ticket) => today && isSame(departureOf(ticket), today) && ticket.code);
  const people = usersOf(world, 101);
  for (const { personId, companyId } of people) {
    let age = 0.5;
    const add = (type: string, content: object) => {
      addNotice(world, { companyId, personId, type, content }, world.clock.now() - age * HOUR);
      age += 3;
    };
    for (const ticket of tickets) {
      add(isLive(ticket) ? 'payment_successful' : 'cancelled_ticket', noticeOfTicket(world, ticket));
    }
    for (const [type, content] of Object.entries(exampleContents(world))) add(type, content);
  }
}
