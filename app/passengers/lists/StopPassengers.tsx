/*
 * Shows passengers grouped under stops that open and close. The names of the open stops are the
 * only state kept here; on each render `stopRows` flattens stops and tickets into one array, and
 * the tickets in it are turned into passengers for drawing. A touch on a head goes through
 * `toggle` to a new set of names, from which the rows are worked out again.
 */
import { FlashList } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { startTransition, useOptimistic, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { displayTransit, SessionStore, TicketStore } from '@/data/stores';
import { passengersOf } from '@/data/tickets';
import { Bold, KWBIcon, KWBText, KWBTouchableOpacity, KWBView, Separator } from '@/ui';
import { LoadedList } from '@/ui/load';
import { appStyles, fonts } from '@/ui/theme';
import { useStable } from '@/ui/useStable';
import { CallingStatusPopup } from './CallingStatusPopup';
import { loadedTickets } from './loadedTickets';
import { StopPassenger } from './PassengerItem';
import { stopRows, type StopList, type StopRow } from './stops';
import { useListActions } from './useListActions';

interface StopHeadProps {
  title: string;
  count: number;
  isOpen: boolean;
  isFirst: boolean;
  onPress: (title: string) => void;
}

const StopHead = observer(function StopHead({ title, count, isOpen, isFirst, onPress }: StopHeadProps) {
  // A touch shows at once, its passengers a moment later.
  const [looksOpen, look] = useOptimistic(isOpen);
  // The optimistic value has to be set inside a transition. It holds until the transition ends,
  // and then `looksOpen` follows `isOpen` again, which `onPress` has changed by that time.
  const press = () =>
    startTransition(() => {
      look(!looksOpen);
      onPress(title);
    });
  return (
    <>
      {!isFirst && <KWBView define="space" style={appStyles.space} />}
      <KWBTouchableOpacity
        define="content"
        accessibilityRole="button"
        aria-expanded={looksOpen}
        activeOpacity={1}
        style={[appStyles.item, styles.head]}
        onPress={press}
      >
        <KWBText as="text" style={styles.title}>
          <KWBText define="highlight" style={styles.bold}>
            {displayTransit(title)}
          </KWBText>
          {' ('}
          <Bold>{count}</Bold>
          {`\u00a0${strings('text_ticket').toLowerCase()})`}
        </KWBText>
        <KWBIcon name={looksOpen ? 'chevron-down' : 'chevron-up'} size={20} define="link" />
      </KWBTouchableOpacity>
    </>
  );
});

/**
 * The prefix keeps the two kinds of keys apart: a stop titled "12" gives "stop 12", while a ticket
 * with the id "12" gives "12".
 */
const keyOf = (row: StopRow) => (row.kind === 'stop' ? `stop ${row.title}` : row.ticket.id);
/**
 * FlashList recycles views within one type, so a stop head is not reused for a passenger row.
 */
const kindOf = ({ kind }: StopRow) => kind;

/** Passengers by the stops where they get on or off, in the order of the way. A touch opens a stop. */
export const StopPassengers = observer(function StopPassengers({ list }: { list: StopList }) {
  // `popup` must reach the `CallingStatusPopup` below, since `on.noteCall` opens it through this
  // ref and does nothing while the ref is empty.
  const { popup, on } = useListActions(list.screen);
  // By their names: a colleague's sale may put another stop before them.
  const [open, setOpen] = useState<ReadonlySet<string>>(new Set());
  const toggle = useStable((title: string) =>
    setOpen((before) => {
      // A new set is needed, because React skips an update that returns the same object. `delete`
      // tells whether the name was there: with "A" open, a touch on "A" leaves nothing open, and a
      // touch on "B" leaves both open.
      const after = new Set(before);
      if (!after.delete(title)) after.add(title);
      return after;
    }),
  );
  const rows = stopRows(list, TicketStore.tickets, open);
  // Closed stops add no passenger rows, so only the tickets below open stops are turned into
  // passengers.
  const listed = rows.flatMap((row) => (row.kind === 'passenger' ? [row.ticket] : []));
  // Keyed by ticket id, so each row finds its passenger without a search through the list.
  const passengers = new Map(
    passengersOf(listed, SessionStore.trip).map((passenger) => [passenger.ticket.id, passenger]),
  );
  const renderRow = (row: StopRow) => {
    if (row.kind === 'stop') return <StopHead {...row} onPress={toggle} />;
    // A ticket for which `passengersOf` returned nobody draws nothing, although its row stays in
    // the list.
    const passenger = passengers.get(row.ticket.id);
    return passenger ? (
      <>
        <Separator />
        <StopPassenger passenger={passenger} on={on} />
      </>
    ) : null;
  };
  return (
    <View style={styles.page}>
      <LoadedList loaded={loadedTickets(rows)}>
        {(props) => (
          <FlashList {...props} keyExtractor={keyOf} getItemType={kindOf} renderItem={({ item }) => renderRow(item)} />
        )}
      </LoadedList>
      <CallingStatusPopup ref={popup} />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1 },
  head: { gap: 10, paddingVertical: 12 },
  // In a browser a place without blanks would keep its width.
  title: { flex: 1 },
  bold: { fontFamily: fonts.bold },
});
