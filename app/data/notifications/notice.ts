import { JsonUtil } from '@/core/json';
import { NotificationType } from '@/core/settings';

type Fields = Readonly<Record<string, unknown>>;

const text = (value: unknown) => (value === undefined || value === null ? '' : String(value));

/** How a notice names a ticket: its seat may be somebody else's by now. */
export interface NoticeTicket {
  code: string;
  bookingCode: string;
}

export interface TripNotice {
  to: 'trip';
  /** Both lead to the trip where the tickets are now: a payment to these, a cancellation to the cancelled passengers. */
  about: 'payment' | 'cancellation';
  routeId: string;
  date: string;
  time: string;
  fromId: string;
  toId: string;
  tickets: readonly NoticeTicket[];
}

const ticketsIn = (list: unknown): NoticeTicket[] =>
  (Array.isArray(list) ? list : [])
    .map((entry) => JsonUtil.recordIn(entry))
    .map(({ Code, BookingCode }) => ({ code: text(Code), bookingCode: text(BookingCode) }))
    .filter(({ code, bookingCode }) => code || bookingCode);

/** Where a tapped notice leads. */
export type NoticeTarget =
  | TripNotice
  | { to: 'route'; name: string; defaultParam: string | undefined }
  | { to: 'login_requests' }
  | { to: 'link'; link: string; title: string | undefined }
  | { to: 'score'; date: string };

/** Remote data hold records as JSON texts; a broken one counts as absent. */
export const contentOf = (data: Fields): Fields => {
  const body = JsonUtil.recordIn(data.data);
  return typeof body.content === 'object' && body.content !== null ? (body.content as Fields) : body;
};

const aboutTrip =
  (about: TripNotice['about']) =>
  (content: Fields): TripNotice => ({
    to: 'trip',
    about,
    routeId: text(content.trip_id),
    date: text(content.trip_date),
    time: text(content.trip_time),
    fromId: text(content.from_id),
    toId: text(content.to_id),
    tickets: ticketsIn(content.tickets),
  });

type Read = (content: Fields, body: Fields) => NoticeTarget | undefined;

const payment = aboutTrip('payment');
const cancellation = aboutTrip('cancellation');

const targets: ReadonlyMap<string, Read> = new Map<string, Read>([
  [NotificationType.PAY_AT_OPERATOR, payment],
  [NotificationType.PAYMENT_SUCCESSFUL, payment],
  [NotificationType.VIRTUAL_ACCOUNT_MATCHING, payment],
  [NotificationType.VIRTUAL_ACCOUNT_LACKING, payment],
  [NotificationType.VIRTUAL_ACCOUNT_EXCESSING, payment],
  [NotificationType.AUTO_CANCELLED_TICKET, cancellation],
  [NotificationType.CANCELLED_TICKET, cancellation],
  [NotificationType.LOGIN_REQUEST, () => ({ to: 'login_requests' })],
  [
    NotificationType.NEW_FEATURES,
    (content, { link }) =>
      link ? { to: 'link', link: text(link), title: text(content.title) || undefined } : undefined,
  ],
  [NotificationType.OPERATOR_PROBLEMS_SCORE, (_content, { from }) => ({ to: 'score', date: text(from) })],
]);

/** Reads where a tapped notice leads, whether it came as a push or stands in the notification centre. */
export function readNotice(data: Fields): NoticeTarget | undefined {
  const { refId, defaultParam } = JsonUtil.recordIn(data.extras);
  if (refId)
    return {
      to: 'route',
      name: text(refId),
      defaultParam: defaultParam === undefined ? undefined : text(defaultParam),
    };
  return targets.get(text(data.type))?.(contentOf(data), JsonUtil.recordIn(data.data));
}
