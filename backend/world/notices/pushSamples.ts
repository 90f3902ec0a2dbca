import type { World } from '../world';
import { waitingBookings } from '../tickets/online';
import { exampleContents } from './examples';
import { noticeOfTicket } from './noticeContents';
import { noticeTexts } from './texts';
import { isLive, isPaid, type Ticket } from '../tickets/tickets';
import { departureOf, isSame } from '../trips/trips';

export interface PushSample {
  title: string;
  body: string;
  type: string;
  /** What the notice is about; the client finds it as a text in its data. */
  about: object;
  /** Further fields of the data, as a popup has them. */
  more?: Record<string, string>;
}

/** A sample as it is written down: its type is its name, and its texts are those of the type, unless told. */
type Sample = Partial<PushSample> & Pick<PushSample, 'about'>;

/** The place among the bookings that wait: a list has to scroll to it. */
const FIFTH = 4;

/** A ready push of each kind, made from the tickets that today's special trip has. */
export function pushSamples(world: World): Record<string, PushSample> {
  const { today } = world.cases;
  const tickets = world.tickets.filter((ticket) => today && isSame(departureOf(ticket), today) && ticket.code !== '');
  const about = (fits: (ticket: Ticket) => boolean, surplus = 0) => {
    const ticket = tickets.find(fits);
    if (!ticket) return {};
    const content = noticeOfTicket(world, ticket);
    return { content: { ...content, amount: content.amount + surplus } };
  };
  const isBooked = (ticket: Ticket) => isLive(ticket) && !isPaid(ticket);
  const paid = about(isPaid);
  const cancelled = about((ticket) => !isLive(ticket));
  const online = waitingBookings(world)[FIFTH];
  const { login_request, new_feature, operator_problems_score } = exampleContents(world);
  const samples: Record<string, Sample> = {
    pay_at_operator: { about: about(isBooked) },
    payment_successful: { about: paid },
    online_booking: {
      type: 'payment_successful',
      about: online ? { content: noticeOfTicket(world, online) } : {},
    },
    virtual_account_matching: { about: paid },
    virtual_account_lacking: { about: about(isBooked, -50_000) },
    virtual_account_excessing: { about: about(isPaid, 50_000) },
    auto_cancelled_ticket: { about: cancelled },
    cancelled_ticket: { about: cancelled },
    login_request: { about: login_request },
    new_feature: { about: new_feature },
    operator_problems_score: { about: operator_problems_score },
    boarding: {
      type: 'others',
      title: 'Xe sắp khởi hành',
      body: 'Quét vé của khách lên xe',
      about: {},
      more: { categoryId: '100', buttons: '[{"text":"Quét vé","refId":"Boarding"}]' },
    },
    popup: {
      type: 'others',
      title: 'Bảo trì hệ thống',
      body: 'Hệ thống bảo trì từ 01:00 đến 02:00',
      about: {},
      more: { categoryId: '100', buttons: '[{"text":"Tìm vé","refId":"app_config_search"}]' },
    },
  };
  return Object.fromEntries(
    Object.entries(samples).map(([name, { type = name, ...sample }]) => [
      name,
      { title: '', body: '', ...noticeTexts[type], ...sample, type },
    ]),
  );
}
