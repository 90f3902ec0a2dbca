import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { PanResponder, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FormatUtil } from '@/core/numbers';
import { KWBHandler } from '@/core/system';
import { strings, type TextKey } from '@/core/texts';
import { TicketStore } from '@/data/stores';
import type { SelectionMode } from '@/domain/seats';
import { calculatorFinalFare } from '@/domain/tickets';
import { tonesOn } from '@/trip/seat/tones';
import { viewOf } from '@/trip/seat/views';
import { SeatStore } from '@/trip/store';
import { Bold, KWBIcon, KWBRollView, KWBText, KWBTouchableOpacity, KWBView, useLargeTexts } from '@/ui';
import { useFrame } from '@/ui/overlay';
import { appStyles, colors, fonts, metrics, useColors, useScheme } from '@/ui/theme';
import { dropSelection } from '../selection';
import { UnitStore } from '../store';
import { Footer } from './Footer';
import { TicketCard } from './TicketCard';

/** A finger that goes so far up or down means the panel. */
const FAR = 10;

/** Below this height of the window cards would hide the seats: they unfold when somebody asks for them. */
const SHORT = 720;

/** What a tap on the seats does now. */
const hints: Readonly<Partial<Record<SelectionMode, TextKey>>> = {
  adding: 'text_adding_ticket',
  moving: 'text_moving_ticket',
};

/** Whom the ticked tickets are for, and what they cost together. */
const Booking = observer(function Booking() {
  const scheme = useScheme();
  const isLarge = useLargeTexts();
  const { shownTickets: tickets } = UnitStore;
  const hint = hints[TicketStore.mode];
  const [first] = tickets;
  const cell = first && SeatStore.occupancy?.cells.normal.get(first.seatInfo);
  if (hint || !first || !cell || cell.isDisabled || cell.count === 0) {
    return (
      <KWBText as="text" style={styles.title}>
        {strings(hint ?? 'text_seat_information')}
      </KWBText>
    );
  }
  const { name, phone, source, colours } = viewOf(first, scheme);
  const tones = tonesOn(String(colours.eSeatStyle.backgroundColor ?? colors.white));
  const total = tickets.reduce((sum, ticket) => sum + calculatorFinalFare(ticket), 0);
  return (
    <View style={[styles.booking, isLarge && styles.lines]}>
      <KWBTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={phone}
        disabled={!phone}
        style={[styles.passenger, isLarge && styles.whole]}
        onPress={() => void KWBHandler.dial(phone)}
      >
        {phone !== '' && (
          <View style={[appStyles.row, styles.line]}>
            <KWBIcon type="material" name="phone" size={16} define="link" />
            <KWBText as="text" numberOfLines={1} style={[styles.bold, styles.shrink]}>
              {phone}
            </KWBText>
          </View>
        )}
        {/* The number stays with the end of the name, which has room for the longest ones. */}
        <KWBText as="subtext" numberOfLines={3}>{`${name}\u00A0·\u00A0${cell.count}G`}</KWBText>
      </KWBTouchableOpacity>
      <View style={isLarge ? styles.sum : styles.total}>
        <KWBText as="subtext">{strings('text_total_price')}</KWBText>
        <Bold as="text">{`đ ${FormatUtil.formatNumberShortCurrency(total)}`}</Bold>
      </View>
      {/* On the narrowest phones the number needs its room. */}
      {source !== '' && !metrics.isNarrow && (
        <KWBText
          allowFontScaling={false}
          numberOfLines={1}
          style={[styles.source, { color: tones.source, backgroundColor: tones.sourceGround }]}
        >
          {source}
        </KWBText>
      )}
    </View>
  );
});

const Cards = observer(function Cards() {
  const { width } = useFrame();
  const { shownTickets: tickets } = UnitStore;
  if (tickets.length === 0) return null;
  return (
    <ScrollView style={styles.body} nestedScrollEnabled>
      <KWBRollView contentContainerStyle={styles.cards}>
        {tickets.map((ticket) => (
          <TicketCard key={ticket.id} ticket={ticket} width={width - 90} />
        ))}
      </KWBRollView>
    </ScrollView>
  );
});

/**
 * The tickets of the picked seats and all that can be done with them. It stands beside the grid, never over it, and
 * makes room for it while seats are added or tickets moved.
 */
export const TicketPanel = observer(function TicketPanel() {
  const { bottom } = useSafeAreaInsets();
  const { divider, primary } = useColors();
  const { height } = useFrame();
  const [chosen, setFolded] = useState<boolean>();
  const isFolded = chosen ?? height < SHORT;
  const [drag] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dy) > FAR && Math.abs(dy) > Math.abs(dx),
      onPanResponderRelease: (_event, { dy }) => setFolded(dy > 0),
    }),
  );
  const { adding, moving, rounding } = TicketStore;
  const hasSeats = UnitStore.shown.picked.length > 0;
  const isOpen = hasSeats || adding || rounding;
  return (
    <KWBView define="sheet" style={[styles.panel, { borderColor: divider, paddingBottom: bottom + 8 }]}>
      {hasSeats && (
        <KWBTouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={strings('text_seat_information')}
          aria-expanded={!isFolded}
          style={styles.handle}
          onPress={() => setFolded(!isFolded)}
        >
          <View style={[styles.knob, { backgroundColor: primary }]} />
        </KWBTouchableOpacity>
      )}
      <View {...drag.panHandlers} style={styles.header}>
        <Booking />
        {isOpen && (
          <KWBIcon
            name="close-outline"
            size={28}
            accessibilityLabel={strings('button_close')}
            containerStyle={appStyles.action}
            onPress={dropSelection}
          />
        )}
      </View>
      {hasSeats && !isFolded && !adding && !moving && <Cards />}
      {hasSeats && <Footer />}
    </KWBView>
  );
});

const styles = StyleSheet.create({
  // On short phones the cards scroll, and the buttons below them stay.
  panel: { maxHeight: '100%', borderTopWidth: 1, borderTopLeftRadius: 15, borderTopRightRadius: 15 },
  handle: { alignItems: 'center', paddingVertical: 6 },
  knob: { width: 40, height: 4, borderRadius: 2 },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingLeft: 15, gap: 10 },
  title: { flex: 1, textAlign: 'center' },
  booking: { ...appStyles.row, flex: 1, gap: 10 },
  /** Enlarged, the price stands below the passenger. */
  lines: { flexWrap: 'wrap', rowGap: 0 },
  whole: { flexBasis: '100%' },
  sum: { ...appStyles.row, gap: 6 },
  passenger: { flex: 1 },
  line: { gap: 4 },
  total: { alignItems: 'flex-end' },
  bold: { fontFamily: fonts.bold },
  shrink: { flexShrink: 1 },
  source: { maxWidth: 75, paddingHorizontal: 4, borderRadius: 4, overflow: 'hidden', fontSize: metrics.smallText },
  body: { maxHeight: 210 },
  cards: { gap: 15, paddingHorizontal: 15, paddingBottom: 5 },
});
