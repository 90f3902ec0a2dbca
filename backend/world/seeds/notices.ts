import { HOANG_LAN } from '../company/companies';
import { exampleContents } from '../notices/examples';
import { noticeOfTicket } from '../notices/noticeContents';
import { addNotice, contentIn } from '../notices/notices';
import { pushSamples } from '../notices/pushSamples';
import { isLive, isPaid, type Ticket } from '../tickets/tickets';
import { departureOf, isSame } from '../trips/trips';
import type { World } from '../world';
import { usersOf } from '../people/users';

const MINUTE = 60_000;
/** Minutes after which somebody has seen a notice. */
const LONG_AGO = 360;

/** Newer notices come close together, older ones far apart: the last of 70 is a week old. */
const ageOf = (position: number) => Math.round(4 * 1.12 ** position);

type Told = readonly [type: string, content: object];

const typeOf = (ticket: Ticket) => {
  if (!isLive(ticket)) return 'cancelled_ticket';
  return isPaid(ticket) ? 'payment_successful' : 'pay_at_operator';
};

/** One ticket of each booking, those of today's special trip first. */
function bookingsOf(world: World, companyId: number, count: number): Told[] {
  const { today } = world.cases;
  const isToday = (ticket: Ticket) => today !== undefined && isSame(departureOf(ticket), today);
  const first = new Map<string, Ticket>();
  for (const ticket of world.tickets) {
    if (ticket.companyId === companyId && ticket.code && !first.has(ticket.code)) first.set(ticket.code, ticket);
  }
  const tickets = [...first.values()].sort((a, b) => Number(isToday(b)) - Number(isToday(a))).slice(0, count);
  return tickets.map((ticket) => [typeOf(ticket), noticeOfTicket(world, ticket)]);
}

/** What a client has to cope with: a name that is no name, a type that it does not know, and nothing at all. */
function oddities(world: World): Told[] {
  const [, paid] = bookingsOf(world, HOANG_LAN, 2);
  return [
    ['payment_successful', { ...paid?.[1], customer_name: '<img src=x onerror=alert(1)>', tickets: [] }],
    ['route_closed', { route: 'Sài Gòn - Đà Lạt' }],
    ['payment_successful', {}],
  ];
}

function tell(world: World, companyId: number, personId: number, notices: readonly Told[]) {
  notices.forEach(([type, content], position) => {
    const age = ageOf(position);
    const isSeen = age > LONG_AGO;
    const notice = addNotice(world, { companyId, personId, type, content }, world.clock.now() - age * MINUTE);
    Object.assign(notice, { isSeen, isRead: isSeen && position % 3 > 0 });
  });
}

/** What has gathered in the notification centres: 70 notices for the manager, fewer for everybody else. */
export function seedNotices(world: World) {
  const { vehicle_maintenance, vehicle_register, customer_review } = exampleContents(world);
  const examples: Told[] = [
    // Popups are for no centre.
    ...Object.values(pushSamples(world)).flatMap(({ type, about, more }) =>
      more ? [] : [[type, contentIn(about)] as const],
    ),
    ...Object.entries({ vehicle_maintenance, vehicle_register, customer_review }),
  ];
  const told = [...examples, ...oddities(world)];
  const ofHoangLan = [...told, ...bookingsOf(world, HOANG_LAN, 70 - told.length)];
  for (const { id } of world.companies) {
    const notices = id === HOANG_LAN ? ofHoangLan : bookingsOf(world, id, 12);
    for (const { username, personId, isStaff } of usersOf(world, id)) {
      tell(world, id, personId, username === 'manager.demo' ? notices : notices.slice(0, 30));
      // Staff of the maker find another company's notices when they go over to it.
      if (isStaff && id !== HOANG_LAN) tell(world, HOANG_LAN, personId, examples);
    }
  }
}
