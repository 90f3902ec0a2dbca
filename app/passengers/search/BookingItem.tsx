/*
 * Draws one found booking as a touchable card, and the grey placeholder for the time of loading.
 * The packed seat and area texts of the booking are taken apart here for display. Whether phone
 * and name are readable depends on the user and on the date and time of the booked trip; the
 * session adds the stretches in stage mode.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { FormatUtil } from '@/core/numbers';
import { isSecure } from '@/core/text';
import { strings, type TextKey } from '@/core/texts';
import { displayArea, SessionStore } from '@/data/stores';
import { hidesCustomers, ticketUser } from '@/data/tickets';
import { RouteInfoUtil } from '@/domain/packed';
import { TicketStatus } from '@/domain/records';
import { seesNoCustomers } from '@/domain/tickets';
import { Bold, KWBSkeleton, KWBText, KWBTouchableOpacity } from '@/ui';
import type { Booking } from './find';
import type { TicketPart } from './parts';

/**
 * A status that is not listed gives `undefined`, and the heading then starts with the number of
 * seats.
 */
const statuses: ReadonlyMap<number, TextKey> = new Map<number, TextKey>([
  [TicketStatus.BOOKED, 'text_booked'],
  [TicketStatus.PAID, 'text_paid'],
  [TicketStatus.CANCELLED, 'text_canceled'],
  [TicketStatus.NO_CHARGE, 'text_vip'],
]);

/**
 * An area may come with or without the leading "1~". It is added where it is absent, so that "5"
 * and "1~5" are both read as "1~5".
 */
function areaName(area: string) {
  const { id, name } = RouteInfoUtil.getArea(area.startsWith('1~') ? area : `1~${area}`);
  return displayArea(id, name);
}

/** Each stretch once, as the tickets come. */
const stretchesOf = (parts: readonly TicketPart[]) =>
  [...new Set(parts.map(({ fromArea, toArea }) => `${areaName(fromArea)} → ${areaName(toArea)}`))].join('\n');

interface BookingItemProps {
  booking: Booking;
  onPress: (booking: Booking) => void;
}

/** A booking that was found: whose it is, its seats and price, and its trip. */
export const BookingItem = observer(function BookingItem({ booking, onPress }: BookingItemProps) {
  const { status, busOperatorStatus, seatGroup, code, tripDate: date, tripTime: time } = booking;
  // Judged by the trip of this booking, not by the session trip, since a search finds bookings of
  // many trips. `isSecure` takes the opposite as its second argument: whether the text may be
  // seen.
  const isHidden = seesNoCustomers(ticketUser(), hidesCustomers({ date, time }));
  // Seats are joined by "~" and the fields of a seat by "|": "A1|1|1|1~B1|2|1|1" gives two seats
  // and the codes "A1, B1".
  const seats = seatGroup.split('~');
  // An empty code becomes an empty array, which `flatMap` drops, so no stray comma appears. The
  // seat still counts in `seats.length`.
  const codes = seats.flatMap((seat) => seat.split('|', 1)[0] || []).join(', ');
  const ticket = strings('text_ticket').toLowerCase();
  // Only the first mention of the tickets names the operator's kind; the one behind the booking
  // code keeps the plain word.
  const kind = busOperatorStatus === 1 ? strings('text_bus_operator_ticket').toLowerCase() : ticket;
  const statusText = statuses.get(status);
  // Outside stage mode the text is empty and its line is left out. In stage mode equal stretches
  // are merged: three parts from X to Y make one line.
  const stretches = SessionStore.isStageMode ? stretchesOf(booking.parts) : '';
  return (
    <KWBTouchableOpacity
      define="content"
      accessibilityRole="button"
      testID={`booking-${code}`}
      style={styles.item}
      onPress={() => onPress(booking)}
    >
      <KWBText as="text">
        <Bold>{isSecure(booking.customerPhone, !isHidden)}</Bold>
        {` - ${isSecure(booking.customerName, !isHidden)}`}
      </KWBText>
      <KWBText as="heading">
        {statusText ? `${strings(statusText)} ` : ''}
        <Bold>{seats.length}</Bold>
        {` ${kind} `}
        <Bold>{codes}</Bold>
        {' | '}
        <Bold>{`${FormatUtil.formatNumberShortCurrency(booking.price)}\u00a0đ`}</Bold>
        {' | '}
        <Bold>{`${code} (${seats.length}\u00a0${ticket})`}</Bold>
      </KWBText>
      <KWBText as="subtext">{[booking.routeName, time, DateUtil.convertLocal(date)].join(' | ')}</KWBText>
      {stretches !== '' && <Bold as="heading">{stretches}</Bold>}
    </KWBTouchableOpacity>
  );
});

/**
 * The three bars stand for the contact, the heading and the trip line, and they share the padding
 * of a real item, so that the list moves less when the results replace them.
 */
export const BookingSkeleton = () => (
  <KWBSkeleton style={styles.item}>
    <View style={[styles.bar, { width: '60%' }]} />
    <View style={[styles.bar, { width: '85%' }]} />
    <View style={[styles.bar, { width: '70%' }]} />
  </KWBSkeleton>
);

const styles = StyleSheet.create({
  item: { padding: 15, gap: 5 },
  bar: { height: 15, borderRadius: 4 },
});
