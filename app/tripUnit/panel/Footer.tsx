/*
 * Draws the lower part of the panel: a count of picked and ticked seats, a strip of checkboxes,
 * and the buttons for what is ticked. What is drawn comes from the shown selection, which trails
 * the real one by a frame, while ticking writes to the real one. Whether the shown selection leads
 * with a ticket decides between the ticket buttons and those for free seats. While tickets are
 * being moved, the selection cannot be changed here and the ticket buttons are disabled.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { appAbility } from '@/core/permissions';
import { strings } from '@/core/texts';
import { Clock, TicketStore, TripStore } from '@/data/stores';
import { isOpenWay } from '@/data/tickets';
import { CloseStatus } from '@/domain/records';
import { isTicked, leadsWithTicket, SeatKeyUtil, tickAll, tickedKeys, tickSeat } from '@/domain/seats';
import { inTripUnit, isCancelledTrip, type ButtonPlace } from '@/domain/tickets';
import { hasPassed, seatLockOffer } from '@/domain/trips';
import { TicketButtons } from '@/trip/actions/TicketButtons';
import { KWBAction, KWBButtonRound, KWBCheckBox, KWBIcon, KWBRollView, KWBText, KWBView } from '@/ui';
import { appStyles, useColors } from '@/ui/theme';
import { holdTicked } from '../seats';
import { UnitStore } from '../store';
import { pressTicket, startAdding } from '../ticketActions';
import { lockTicked } from '../tripHost';

/** What can be done with seats that were free when they were picked. */
const SeatButtons = observer(function SeatButtons() {
  const { hint, primary, grey0, scheme } = useColors();
  const plain = scheme === 'dark' ? grey0 : primary;
  const { target: trip } = TripStore;
  const { shown, states, isOnline } = UnitStore;
  // Read from the shown selection, so the buttons change together with the strip above them. With
  // no trip or nothing ticked there is no row at all.
  const ticked = tickedKeys(shown);
  if (!trip || ticked.length === 0) return null;
  // The trip's own flag or the company's rules are enough for a sale. The rules' side already ends
  // when the trip's time passes, but the flag does not, so the time is checked here for both.
  const isForSale = (trip.isSellOnline || isOnline) && !hasPassed(trip, Clock.now) && isOpenWay('sellOnline', trip);
  // A seat that the summary lacks goes in as undefined. The offer is lock, unlock or nothing, and
  // it picks the image, the title and what a press does; without an offer that button is left out.
  // It waits while trip or tickets are refreshing, since the offer rests on what was last read.
  const offer = isForSale ? seatLockOffer(ticked.map((key) => states.get(key))) : undefined;
  return (
    <KWBRollView contentContainerStyle={styles.buttons}>
      {trip.closeStatus !== CloseStatus.CONFIRMED && !isCancelledTrip(trip) && (
        <KWBButtonRound
          type="material-community"
          name="seat-outline"
          color={plain}
          title={strings('action_hold_seat')}
          buttonStyle={{ backgroundColor: hint }}
          onPress={() => void holdTicked()}
        />
      )}
      {offer && (
        <KWBButtonRound
          image={offer === 'lock' ? 'ic_lock_tol_ticket' : 'ic_unlock_tol_ticket'}
          color={plain}
          title={strings(`action_${offer}_seat`)}
          disabled={TripStore.refreshing || TicketStore.refreshing}
          buttonStyle={{ backgroundColor: hint }}
          onPress={() => void lockTicked(offer)}
        />
      )}
    </KWBRollView>
  );
});

/**
 * The strip has one checkbox for each picked seat, ticked or not, so unticking keeps the seat in
 * the strip. A ticket's id serves as key where there is one, and the seat key stands in for free
 * seats. The handler reads the selection when pressed, not when drawn: a tick based on the shown
 * one could undo a change made in the frame between.
 */
const Seats = observer(function Seats() {
  const { shown } = UnitStore;
  const { moving } = TicketStore;
  const { grey0 } = useColors();
  return (
    <View style={[appStyles.row, styles.seats]}>
      {appAbility.can('add', 'Ticket') && !isCancelledTrip(TripStore.target ?? {}) && (
        <KWBIcon
          name="add-outline"
          size={25}
          color={grey0}
          accessibilityLabel={strings('text_adding_ticket')}
          containerStyle={[styles.add, moving && styles.dimmed]}
          onPress={moving ? undefined : startAdding}
        />
      )}
      <KWBRollView contentContainerStyle={styles.strip}>
        {shown.picked.map((seat) => (
          <KWBCheckBox
            key={seat.ticketId ?? seat.seatKey}
            title={SeatKeyUtil.getCode(seat.seatKey)}
            checked={isTicked(shown, seat)}
            disabled={moving}
            textStyle={styles.code}
            onPress={() => UnitStore.setSelection(tickSeat(UnitStore.selection, seat))}
          />
        ))}
      </KWBRollView>
    </View>
  );
});

/** From there no other way back begins. */
const onWayBack: ButtonPlace = { ...inTripUnit, hidden: ['exchange'] };

/** Which seats are picked, which of them are meant, and what can be done with these. */
export const Footer = observer(function Footer() {
  const { shown, shownTickets, parked } = UnitStore;
  const { picked, ticked } = shown;
  const { moving } = TicketStore;
  // With 2 of 3 picked seats ticked, the count reads 2|3 and the rest can be ticked at once; at
  // 3|3 there is nothing left to add and the action is disabled.
  const isWhole = ticked.length === picked.length;
  return (
    <View>
      <View style={[appStyles.row, styles.count]}>
        <KWBText as="text">{`Đã chọn ${ticked.length}|${picked.length} ghế`}</KWBText>
        <KWBAction
          title={strings('action_select_all')}
          disabled={moving || isWhole}
          onPress={() => UnitStore.setSelection(tickAll(UnitStore.selection))}
        />
      </View>
      <Seats />
      <KWBView define="separator" style={appStyles.separator} />
      {leadsWithTicket(shown) ? (
        <TicketButtons
          selection={shownTickets}
          place={parked ? onWayBack : inTripUnit}
          disabled={moving}
          onPress={pressTicket}
        />
      ) : (
        <SeatButtons />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  count: { justifyContent: 'space-between', paddingHorizontal: 15, minHeight: 32 },
  seats: { paddingHorizontal: 10, minHeight: 40 },
  add: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  strip: { alignItems: 'center', gap: 15, paddingHorizontal: 5 },
  code: { marginLeft: 4 },
  buttons: { paddingTop: 8, paddingHorizontal: 7.5, flexGrow: 1 },
  dimmed: { opacity: 0.3 },
});
