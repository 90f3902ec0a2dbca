/*
 * Converts online bookings and the seat plans of coaches. A booking passes through the receipt
 * table, which reads nested customer and ticket records with within and builds both places from
 * the same flat record. Dates come as a twelve-hour clock followed by day/month/year, so time and
 * date each take their half of that text. Seat plans take a separate path that flattens coaches
 * and their seats into one list.
 */
import { JsonUtil } from '@/core/json';
import { timeBeside } from '@/domain/dates';
import { placeInfo } from '@/domain/packed';
import type { OnlineReceipt, ReceiptPlace, ReceiptTicket, TripSeat } from '@/domain/records';
import { SeatKeyUtil } from '@/domain/seats';
import { convertTime } from '@/domain/trips';
import {
  all,
  convert,
  count,
  flag,
  isSet,
  number,
  records,
  text,
  utcUnix,
  type Field,
  type Fields,
  type ServerRecord,
} from './convert';

/**
 * Counted in seconds, 25200 in all, to match the Unix time from which it is subtracted.
 */
const HOURS_AHEAD = 7 * 3600;

/** "08:30PM 05/03/2024" */
const twelveHours = /^([\d:]+)\s*(AM|PM)/i;

/**
 * Reads the clock half of a text: "8:30pm 05/03/2024" is handed to convertTime as "08:30 PM",
 * which gives "20:30".
 */
const time =
  (name: string): Field<string> =>
  (record) => {
    // A text that does not match gives null from exec, and the defaults then leave both parts
    // empty.
    const [, clock = '', mark = ''] = twelveHours.exec(text(name)(record)) ?? [];
    // The check for an empty clock has to come before the padding, which would otherwise make
    // "00000" out of nothing.
    return convertTime(clock && `${clock.padStart(5, '0')} ${mark.toUpperCase()}`);
  };

/**
 * Takes the second word and turns it round, so "08:30PM 05/03/2024" becomes "2024-03-05". Without
 * a second word the result is empty.
 */
const date =
  (name: string): Field<string> =>
  (record) =>
    (text(name)(record).split(' ')[1] ?? '').split('/').reverse().join('-');

/**
 * An absent nested record becomes an empty one, so that its fields read as empty values instead of
 * throwing.
 */
const part = (record: ServerRecord, name: string) => (record[name] ?? {}) as ServerRecord;
const within =
  <T>(name: string, field: Field<T>): Field<T> =>
  (record) =>
    field(part(record, name));

/**
 * Ids may come as numbers or texts: [1, "2"] becomes ["1", "2"], and a missing list becomes an
 * empty one.
 */
const texts =
  (name: string): Field<string[]> =>
  (record) =>
    JsonUtil.listIn(record[name]).map(String);

/**
 * The expected time wins over the clock in pickup_date. With a trip on 5 March and a pick-up at
 * 12:15AM on 6 March, timeBeside gives "00:15 (06/03)".
 */
const pickUp: Fields<ReceiptPlace> = {
  // Passengers read it below the date on which the bus leaves.
  time: (record) =>
    timeBeside(date('trip_date')(record), {
      date: date('pickup_date')(record),
      time: text('pickup_time_expected')(record) || time('pickup_date')(record),
    }),
  // For "|Khách sạn" the place is empty, so the name falls back on the stop in "from", while the
  // transfer is "Khách sạn".
  name: (record) => placeInfo.read(text('pickup_info')(record)).place || text('from')(record),
  transfer: (record) => placeInfo.read(text('pickup_info')(record)).transitPlace,
};

const dropOff: Fields<ReceiptPlace> = {
  // An expected "04:10" wins over "12:30PM" in arrival_date. Unlike the pick-up, no date is put
  // beside it.
  time: (record) => text('dropoff_time_expected')(record) || time('arrival_date')(record),
  name: (record) => placeInfo.read(text('drop_off_info')(record)).place || text('to')(record),
  transfer: text('drop_off_transfer_info'),
};

const ticket: Fields<ReceiptTicket> = {
  id: text('id'),
  seat: text('seat'),
  fare: number('fare'),
  surcharge: number('surcharge'),
  discount: number('discount'),
};

/**
 * The price takes the first name that holds a value other than 0, so 0 from the first and 90 from
 * the second give 90. Keep isSet and flag apart: isSet reads the text "0" as false, flag reads it
 * as true.
 */
const receipt: Fields<OnlineReceipt> = {
  id: text('id'),
  code: text('code'),
  ticketCode: within('ticket', text('code')),
  status: within('ticket', number('status')),
  isConfirmed: isSet('is_opx_confirmed'),
  routeId: text('trip_id'),
  routeName: text('trip_name'),
  tripCode: text('trip_code'),
  date: date('trip_date'),
  time: time('trip_date'),
  fromId: text('from_id'),
  toId: text('to_id'),
  // The pick-up fields lie on the booking itself, so the whole record is passed on and not a
  // nested one.
  pickUp: (record) => convert(pickUp, record),
  dropOff: (record) => convert(dropOff, record),
  phone: within('customer', text('phone')),
  name: within('customer', text('name')),
  email: within('customer', text('email')),
  isUncalled: isSet('customer_status'),
  note: text('note'),
  hasOpenSeats: isSet('bus_operator_status'),
  seatCodes: texts('seat_codes'),
  seatCount: count('seats'),
  ticketIds: within('ticket', texts('ids')),
  tickets: within('ticket', records('detail_info', ticket)),
  cancelled: records('all_tickets_cancelled', { id: text('ids'), reason: text('cancel_info') }),
  price: number('booking_tolvan_final_price', 'booking_agent_final_price'),
  operatorPaymentInfo: text('operator_payment_info'),
  paymentInfo: text('payment_info'),
  isCharged: flag('user_charge'),
  isDeposit: isSet('is_deposit'),
  collectingAmount: number('collecting_amount'),
  collectingInfo: text('collecting_info'),
  surcharge: number('surcharge'),
  surchargeUser: text('sur_charge_user'),
  ticketSource: number('ticket_source'),
  // The service marks Vietnamese time as if it were UTC.
  createdAt: (record) => utcUnix('created_date_iso')(record) - HOURS_AHEAD,
  expiredTime: text('expired_time'),
  operatorNote: text('snote'),
  partnerCode: text('partner_code'),
  updatedBy: text('last_updated_user'),
  updatedAt: text('last_updated_date'),
};

interface Coach {
  coach_num?: number;
  seats?: unknown;
}

interface CoachSeat {
  seat_code?: string;
  row_num?: number;
  col_num?: number;
  is_available?: unknown;
}

/** The seats of every coach; the coach's number is the floor. */
function convertTripSeats(coaches: unknown): TripSeat[] | null {
  // Null tells a failed reply from a coach list that is merely empty.
  if (!Array.isArray(coaches)) return null;
  // Null coaches and seats are skipped, and so are seats without a code. Seat A1 in coach 2, row
  // 1, column 2 gets the pattern "A1|2|1|2".
  return JsonUtil.recordsIn<Coach>(coaches).flatMap(({ coach_num: floor, seats }) =>
    JsonUtil.recordsIn<CoachSeat>(seats).flatMap(({ seat_code: code, row_num: row, col_num: column, is_available }) =>
      code
        ? [{ code, pattern: SeatKeyUtil.getPattern({ code, floor, row, column }), isFree: Boolean(is_available) }]
        : [],
    ),
  );
}

export const onlineReceipts = { convertOnlineReceipt: all(receipt), convertTripSeats };
