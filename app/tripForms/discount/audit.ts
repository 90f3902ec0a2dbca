/*
 * Reports a new campaign to a chat and a web form outside the app. The facts are gathered from the
 * trip, the discount and the stores, the picture is published, and its result goes into both
 * texts. The campaign exists by then, so nothing here can undo it.
 */
import { DateUtil } from '@/core/dates';
import { publishPicture, sendOutside } from '@/core/http';
import type { ParamOf } from '@/core/navigation';
import { FormatUtil } from '@/core/numbers';
import { AppSession } from '@/core/session';
import { TemplateStore, VehicleStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import { capacityOf, wallClock } from '@/domain/trips';
import type { Discount } from './discount';

/** A new campaign, for people outside the app. */
interface Report {
  trip: TripRecord;
  discount: Discount;
  campaignId: string;
  /** A JPEG picture as Base64 text; nothing where there could be none. */
  picture: string | undefined;
}

type Endpoints = Pick<ParamOf<'TripDiscount'>, 'imgbb' | 'slack' | 'form'>;

const source = 'PLQ';
const headline = (text: string) => `----------${text}----------`;

function factsOf({ trip, discount }: Report) {
  // An empty short name gives way to the full name, and where that is absent too the company is an
  // empty text.
  const { name, fullName } = AppSession.companyInfo;
  // Free seats are what can be sold less what is booked and what is paid: of 40 seats with 5
  // booked and 12 paid, 23 are free.
  const { sellable } = capacityOf(trip, TemplateStore.templates, VehicleStore.vehicles);
  const { scope, channel, kind, value } = discount;
  return {
    company: name || (fullName ?? ''),
    user: AppSession.userUsername,
    scope: scope.name,
    channel: channel?.name ?? '',
    kind: kind?.name ?? '',
    value: `${FormatUtil.formatNumberShortCurrency(value)}${kind?.unit ?? ''}`,
    free: String(sellable - trip.totalBookedSeats - trip.totalPaidSeats),
    seats: String(sellable),
  };
}

type Facts = ReturnType<typeof factsOf>;

const messageOf = ({ trip, campaignId }: Report, facts: Facts, picture: string) =>
  [
    headline('Giảm giá mới'),
    `NX: ${facts.company}`,
    `Account: ${facts.user}`,
    headline('Chi tiết'),
    `Chuyến: ${trip.name} - ${trip.time} - ${DateUtil.convertLocal(trip.date)}`,
    `Áp dụng giảm giá cho: ${facts.scope}`,
    `Kênh áp dụng: ${facts.channel}`,
    `Hình thức giảm giá: ${facts.kind}`,
    `Giảm giá: ${facts.value}`,
    `Số ghế trống: ${facts.free}`,
    `Tổng số ghế: ${facts.seats}`,
    headline('Bảng giá mới'),
    `Id: ${campaignId}`,
    `Image: ${picture}`,
    `Source: ${source}`,
  ].join('\n');

/** The answers to the questions of a web form, by their numbers. */
function entriesOf({ trip, campaignId }: Report, facts: Facts, picture: string) {
  // The moment of the report, which goes into entries of its own beside the date and time of
  // departure.
  const now = wallClock(Date.now());
  // The keys tie each answer to its question, not the order: the channel is 11 and stands before
  // the kind, which is 9. A changed key would put an answer elsewhere.
  return {
    'entry.1000000001': facts.company,
    'entry.1000000002': facts.user,
    'entry.1000000003': trip.name,
    'entry.1000000004': trip.time,
    'entry.1000000005': trip.date,
    'entry.1000000006': now.time,
    'entry.1000000007': now.date,
    'entry.1000000008': facts.scope,
    'entry.1000000011': facts.channel,
    'entry.1000000009': facts.kind,
    'entry.1000000010': facts.value,
    'entry.1000000013': facts.free,
    'entry.1000000014': facts.seats,
    'entry.1000000015': campaignId,
    'entry.1000000016': picture,
    'entry.1000000012': source,
  };
}

/** Nobody waits for it, or hears of its failure. Without a picture, message and entry go all the same. */
export async function reportDiscount(report: Report, endpoints: Endpoints) {
  // Read before the first await, so that the facts are those of the moment of the call, even if
  // the stores change during the upload.
  const facts = factsOf(report);
  const { imgbb, slack, form } = endpoints;
  // This has to come first, as message and entry both contain the result. Without one they carry
  // an empty text.
  const picture = (await publishPicture(report.picture ?? '', imgbb)) ?? '';
  // Message and entry each go only where the route gave an endpoint, and neither waits for the
  // other.
  if (slack) void sendOutside({ ...slack, json: { text: messageOf(report, facts, picture) } });
  if (form) void sendOutside({ ...form, form: entriesOf(report, facts, picture) });
}
