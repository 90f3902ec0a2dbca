/*
 * Draws one ticket as a card on the ground colour of its seat, with two lines of text below it.
 * The ticket's view supplies colours, payment and source; the seat's cell in the occupancy tells
 * whether the passenger may be seen and the count that goes on the face. A hidden passenger leaves
 * only the seat code on a neutral ground.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { strings, type TextKey } from '@/core/texts';
import { TicketStatus, type TripTicket } from '@/domain/records';
import { SeatKeyUtil } from '@/domain/seats';
import type { TicketView } from '@/domain/tickets';
import { tonesOn } from '@/trip/seat/tones';
import { viewOf } from '@/trip/seat/views';
import { SeatStore } from '@/trip/store';
import { KWBText } from '@/ui';
import { colors, fonts, metrics, useScheme } from '@/ui/theme';
import { TicketFace } from '../ticket/TicketFace';

/**
 * A status without an entry here has no text, and the line below the card then leaves that part
 * out.
 */
const statusTexts: Readonly<Record<number, TextKey | undefined>> = {
  [TicketStatus.BOOKED]: 'text_booked',
  [TicketStatus.PAID]: 'text_paid',
  [TicketStatus.CANCELLED]: 'text_canceled',
  [TicketStatus.NO_CHARGE]: 'text_vip',
};

/** "Chuyển khoản - Đã thanh toán", "RidAV | Đặt chỗ" */
function stateOf({ status }: TripTicket, { payment, source }: TicketView): string {
  const text = statusTexts[status];
  // Payment takes the place of the source and also picks the separator. Empty parts are filtered
  // out before joining, so a ticket with neither payment nor source shows its status alone,
  // without a stray separator.
  return [payment || source, text && strings(text)].filter(Boolean).join(payment ? ' - ' : ' | ');
}

/** A ticket that actions are for, in the colour of its seat. By now its passenger may be hidden from the user. */
export const TicketCard = observer(function TicketCard({ ticket, width }: { ticket: TripTicket; width: number }) {
  const view = viewOf(ticket, useScheme());
  const cell = SeatStore.occupancy?.cells.normal.get(ticket.seatInfo);
  // A ticket with no cell in the occupancy counts as hidden: until the seat is known to be open,
  // no passenger details are drawn.
  const isHidden = cell?.isDisabled ?? true;
  const ground = isHidden ? colors.seatDisabledColor : String(view.colours.eSeatStyle.backgroundColor ?? colors.white);
  return (
    <View style={{ width }}>
      <View style={[styles.card, { backgroundColor: ground }]}>
        {isHidden ? (
          <KWBText style={styles.code}>{SeatKeyUtil.getCode(ticket.seatInfo)}</KWBText>
        ) : (
          <TicketFace
            seat={SeatKeyUtil.getSeat(ticket.seatInfo)}
            ticket={ticket}
            view={view}
            tones={tonesOn(ground)}
            count={cell?.count ?? 0}
            showsFree
          />
        )}
      </View>
      <KWBText as="subtext" numberOfLines={1}>
        {strings(ticket.customerInfo ? 'text_yes_customer_info' : 'text_no_customer_info')}
      </KWBText>
      <KWBText as="subtext" numberOfLines={1}>
        {stateOf(ticket, view)}
      </KWBText>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { flexGrow: 1, padding: 8, gap: 3, borderRadius: 8 },
  code: { fontFamily: fonts.bold, fontSize: metrics.mediumText, color: colors.black },
});
