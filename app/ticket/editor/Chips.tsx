import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { TicketStore } from '@/data/stores';
import { SeatKeyUtil } from '@/domain/seats';
import { KWBChip, KWBRollView, KWBText } from '@/ui';
import { useDesk, useView } from './desk';
import type { Row } from './rows/fields';

/** The seats that the form is about. All but the first can be taken out of it. */
export const Chips: Row = memo(function Chips() {
  const desk = useDesk();
  // A colleague may have moved one to another seat.
  const { count } = useView(({ drafts }) => ({
    count: drafts.length,
    seats: drafts.map(({ ticket }) => ticket.seatInfo).join(),
  }));

  function remove(id: string) {
    desk.dispatch({ type: 'ticketRemoved', id });
    TicketStore.select(TicketStore.selected.filter((ticket) => ticket.id !== id));
  }
  return (
    <View style={styles.chips}>
      <KWBText as="text">{`${count} ${strings('text_ticket').toLowerCase()}: `}</KWBText>
      <KWBRollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.frame}
        contentContainerStyle={styles.roll}
      >
        {desk.view().drafts.map(({ ticket }, index) => (
          <KWBChip
            key={ticket.id}
            title={SeatKeyUtil.getCode(ticket.seatInfo)}
            onRemove={index > 0 ? () => remove(ticket.id) : undefined}
          />
        ))}
      </KWBRollView>
    </View>
  );
});

const EDGE = 15;

const styles = StyleSheet.create({
  chips: { gap: 10 },
  // Rolls from one edge of the screen to the other.
  frame: { marginHorizontal: -EDGE },
  roll: { gap: 10, paddingHorizontal: EDGE },
});
