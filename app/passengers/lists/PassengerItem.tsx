/*
 * Puts the rows of the passenger lists together from the pieces in `parts`: a whole card for a
 * traveller or a cancelled ticket, and a short line below a stop. The rows keep no state of their
 * own; a touch hands the passenger to one of the handlers in `on`. `useListActions` builds that
 * object once for each mounted list, so it does not upset the `memo` around the rows.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import type { Passenger } from '@/data/tickets';
import { KWBCan, KWBText, KWBView, Separator } from '@/ui';
import { appStyles } from '@/ui/theme';
import { Action, Actions, CallMark, Contact, SeatTile } from './parts';
import { PlaceText } from './PlaceText';
import type { ListActions } from './useListActions';

interface ItemProps {
  passenger: Passenger;
  on: ListActions;
}

interface CardProps {
  passenger: Passenger;
  /**
   * Both come as nodes because the callers differ: a traveller's can be touched, those of a
   * cancelled ticket are made without a handler.
   */
  contact: ReactNode;
  seat: ReactNode;
  children: ReactNode;
}

/** A whole passenger: who, from where to where, the note and the seat, and below what can be done. */
const Card = ({ passenger, contact, seat, children }: CardProps) => (
  <KWBView define="content" testID={`passenger-${passenger.ticket.id}`}>
    <View style={[appStyles.row, styles.card]}>
      <View style={styles.lines}>
        {contact}
        <PlaceText end="pickUp" place={passenger.pickUp} />
        <PlaceText end="dropOff" place={passenger.dropOff} />
        <KWBText as="subtext">{`${strings('text_note')}: ${passenger.note}`}</KWBText>
      </View>
      {seat}
    </View>
    <Separator />
    <Actions>{children}</Actions>
  </KWBView>
);

/**
 * The button appears under the right to update tickets, and `on.edit` itself still checks that the
 * trip may be seen before it opens the detail.
 */
const Edit = ({ passenger, on }: ItemProps) => (
  <KWBCan I="update" a="Ticket">
    <Action title={strings('action_detail')} passenger={passenger} onPress={on.edit} />
  </KWBCan>
);

/** Somebody who travels. */
export const PassengerItem = memo(function PassengerItem({ passenger, on }: ItemProps) {
  return (
    <Card
      passenger={passenger}
      contact={<Contact passenger={passenger} onPress={on.call} />}
      seat={
        <>
          <CallMark passenger={passenger} onPress={on.noteCall} />
          <SeatTile passenger={passenger} onPress={on.showSeat} />
        </>
      }
    >
      <Edit passenger={passenger} on={on} />
      <Action title={strings('action_history')} passenger={passenger} onPress={on.openHistory} />
    </Card>
  );
});

/** Somebody whose ticket was cancelled, and who may get a new seat. */
export const CancelledItem = memo(function CancelledItem({
  passenger,
  canRestore,
  on,
}: ItemProps & { canRestore: boolean }) {
  // Without `onPress` the contact is plain text and the seat tile is locked. The history is asked
  // for by the ticket's id and leaves the selection alone, whereas `openHistory` selects the
  // ticket first.
  return (
    <Card passenger={passenger} contact={<Contact passenger={passenger} />} seat={<SeatTile passenger={passenger} />}>
      <Edit passenger={passenger} on={on} />
      <Action title={strings('action_history')} passenger={passenger} onPress={on.openOwnHistory} />
      {canRestore && (
        <KWBCan I="move" a="Ticket">
          <Action title={strings('action_restore')} passenger={passenger} onPress={on.restore} />
        </KWBCan>
      )}
    </Card>
  );
});

/** Below a stop, which tells the place already. */
export const StopPassenger = memo(function StopPassenger({ passenger, on }: ItemProps) {
  // There are no buttons for detail or history here; a touch on the seat shows the ticket on the
  // map. The `testID` is the same as on the whole card.
  return (
    <KWBView
      define="content"
      testID={`passenger-${passenger.ticket.id}`}
      style={[appStyles.row, styles.card, styles.short]}
    >
      <View style={styles.lines}>
        <Contact passenger={passenger} onPress={on.call} />
      </View>
      <CallMark passenger={passenger} onPress={on.noteCall} />
      <SeatTile passenger={passenger} onPress={on.showSeat} />
    </KWBView>
  );
});

/**
 * `paddingVertical` is more specific than `padding`, so a row with both `card` and `short` has 8
 * above and below and still 15 at the sides.
 */
const styles = StyleSheet.create({
  card: { gap: 10, padding: 15 },
  short: { paddingVertical: 8 },
  lines: { flex: 1, gap: 4 },
});
