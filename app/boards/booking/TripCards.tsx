/*
 * Draws the cards of the trip picker: a compact one for the grid, a wide one for the list, and one
 * that offers to add a trip. Both trip cards work out `shown` once with shownNow and hand it to
 * the small parts and to Card, which adds the frame, the presses and the bottom line. The presses
 * get the stored record, not the shown one. Texts of the route are looked up in SessionStore by
 * Card itself, so they may arrive after the trips.
 */
import { compareStructural, computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { joinEnd } from '@/core/text';
import { strings } from '@/core/texts';
import { SessionStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import { routeMessage, type ShownTrip } from '@/domain/trips';
import { BusLabel, OccupancyBar, shownNow, ToneMark } from '@/trip/departure';
import { Bold, KWBIcon, KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles, colors, fonts, LOCKED, metrics, useColors } from '@/ui/theme';

export interface CardPresses {
  pick: (trip: TripRecord) => void;
  offer: (trip: TripRecord) => void;
  add: () => void;
}

interface TripItemProps {
  trip: TripRecord;
  presses: CardPresses;
}

/**
 * Border colours for the two tones that have their own; any other tone takes the divider of the
 * theme.
 */
const frames = { departed: colors.bergamotHint, past: colors.cherryHint } as const;

/** When the trip leaves; where stretches are sold, first when it reaches the chosen stop. */
const Time = observer(function Time({ trip, isLarge = false }: { trip: ShownTrip; isLarge?: boolean }) {
  // An observer of its own, because it reads the stage mode from the store and not from its props.
  const theme = useColors();
  const { tone, time, isCancelled, isEnhanced } = trip;
  // The colour matters just for an enhanced trip, since the frame is drawn for no other.
  const frame = tone === 'departed' || tone === 'past' ? frames[tone] : theme.divider;
  return (
    <>
      {tone !== 'plain' && <ToneMark tone={tone} style={styles.tone} />}
      <View style={isEnhanced && [styles.frame, { borderColor: frame }]}>
        <KWBText
          allowFontScaling={false}
          define="text"
          style={[styles.time, isLarge && styles.largeTime, isCancelled && styles.cancelled]}
        >
          {time}
        </KWBText>
      </View>
      {SessionStore.isStageMode && <KWBText as="subtext">{`(${trip.departure})`}</KWBText>}
    </>
  );
});

const ContractTag = () => (
  <KWBText allowFontScaling={false} numberOfLines={1} style={styles.contract}>
    {strings('text_contract_trip')}
  </KWBText>
);

/**
 * The two parts are joined without a space, the second in bold.
 */
const Plate = ({ trip: { plateStart, plateNumber } }: { trip: ShownTrip }) => (
  <KWBText define="text" numberOfLines={1} style={styles.plate}>
    {plateStart}
    <Bold>{plateNumber}</Bold>
  </KWBText>
);

const ConfirmedMark = () => <KWBIcon name="checkmark-circle-outline" size={18} define="link" />;

/**
 * `trip` goes to the presses and to the search for the route, `shown` is what gets drawn.
 */
interface CardProps extends TripItemProps {
  shown: ShownTrip;
  children: ReactNode;
}

/** What a route says of a departure. The routes come anew with each reading of the day, which redraws no card. */
const routeTexts = ({ baseId, time }: TripRecord) =>
  computed(
    () => {
      // Before the routes have come, or when none has this id, `route` is undefined: the code
      // stays empty and routeMessage has to cope with that.
      const route = SessionStore.routes.find(({ id }) => id === baseId);
      // This object is new at each run, so comparing by identity would report a change each time.
      // Compared by content, a card is redrawn when its own code or message differs, and not
      // because another route changed.
      return { code: route?.code, message: routeMessage(route, time) };
    },
    { equals: compareStructural },
  ).get();

/** The whole card is one touch target. What is said about the trip, and its route, stand below everything else. */
const Card = observer(function Card({ trip, shown, presses, children }: CardProps) {
  const { background, divider } = useColors();
  // The search runs inside the computed value, so the card depends on the two texts and not on the
  // whole list of routes. Below, a note of the trip takes precedence; the message of the route
  // fills in when the note is empty.
  const { code, message } = routeTexts(trip);
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      style={[styles.card, { backgroundColor: background, borderColor: divider }, shown.isCancelled && styles.dimmed]}
      onPress={() => presses.pick(trip)}
      onLongPress={() => presses.offer(trip)}
    >
      {children}
      <View style={styles.line}>
        <KWBText define="text" numberOfLines={1} style={[styles.small, styles.rest]}>
          {shown.note || message}
        </KWBText>
        <KWBText define="subtext" numberOfLines={1} style={[styles.small, styles.code]}>
          {code}
        </KWBText>
      </View>
    </KWBTouchableOpacity>
  );
});

/**
 * The tag of a contract takes the place of the occupancy bar here, while the list card shows both.
 */
export const TripGridItem = observer(function TripGridItem({ trip, presses }: TripItemProps) {
  // Worked out once and passed down, so that all parts of the card describe the same state of the
  // trip.
  const shown = shownNow(trip);
  return (
    <Card trip={trip} shown={shown} presses={presses}>
      <View style={styles.line}>
        <Time trip={shown} />
        <View style={styles.rest} />
        <BusLabel trip={shown} />
        {shown.isConfirmed && <ConfirmedMark />}
      </View>
      <View style={[styles.line, styles.roomy]}>
        <Plate trip={shown} />
        <KWBText define="text" style={styles.sold}>
          {shown.sold}
          <KWBText define="subtext" style={styles.plain}>{`|${shown.capacity}`}</KWBText>
        </KWBText>
      </View>
      {shown.isContract ? <ContractTag /> : <OccupancyBar trip={shown} style={styles.bar} />}
    </Card>
  );
});

/**
 * Pairs the name of a text with the field of the shown trip that holds its number. The order here
 * is the order on the card, and `as const` lets TypeScript check both names.
 */
const counts = [
  ['text_status_booked_short', 'booked'],
  ['text_status_paid_short', 'paid'],
  ['text_status_lock', 'locked'],
] as const;

const Crew = ({ title, names }: { title: 'text_driver' | 'text_assistant'; names: string }) => (
  <KWBText define="text" style={styles.small}>
    {`${strings(title)}: ${names}`}
  </KWBText>
);

/**
 * Adds to the grid card the template, the crew and the counts of seats. With 30 sold of 40 the
 * total reads 30|40, and the counts follow it in the same text, so they wrap together. The
 * no-break space after a colon keeps a number on the line of its label.
 */
export const TripListItem = observer(function TripListItem({ trip, presses }: TripItemProps) {
  const shown = shownNow(trip);
  // The View around the plate stops its `flexGrow` from acting along the row, which leaves the
  // spare width to the counts.
  return (
    <Card trip={trip} shown={shown} presses={presses}>
      <View style={styles.line}>
        <Time trip={shown} isLarge />
        <KWBText define="text" numberOfLines={1} style={[styles.plain, styles.rest]}>
          {shown.template}
        </KWBText>
        <BusLabel trip={shown} />
        {shown.isContract && <ContractTag />}
        {shown.isConfirmed && <ConfirmedMark />}
      </View>
      <Crew title="text_driver" names={shown.drivers} />
      <Crew title="text_assistant" names={shown.assistants} />
      <View style={styles.line}>
        <KWBText define="text" style={[styles.small, styles.rest]}>
          {`${strings('text_total')}: `}
          <Bold>{`${shown.sold}|${shown.capacity}`}</Bold>
          {counts.map(([label, count]) => (
            <KWBText key={label}>
              {`\u00A0- ${joinEnd(strings(label))}:\u00A0`}
              <Bold>{shown[count]}</Bold>
            </KWBText>
          ))}
        </KWBText>
        {shown.plateStart !== '' && (
          <View>
            <Plate trip={shown} />
          </View>
        )}
      </View>
      <OccupancyBar trip={shown} style={styles.bar} />
    </Card>
  );
});

/** Offers one more trip beside those of the timetable. */
export function AddTripItem({ onPress }: { onPress: () => void }) {
  // Borrows the card style to fill a cell like its neighbours; the minimum height counts when it
  // stands alone in a row.
  const { background, divider } = useColors();
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      style={[styles.card, styles.add, { backgroundColor: background, borderColor: divider }]}
      onPress={onPress}
    >
      <KWBIcon name="add-circle" size={28} define="link" />
      <KWBText define="active" numberOfLines={2} style={[appStyles.heading, { textAlign: 'center' }]}>
        {strings('action_enhance_trip')}
      </KWBText>
    </KWBTouchableOpacity>
  );
}

/**
 * `flex: 1` on the card gives the cells of a row equal shares, whatever they contain. The contract
 * tag hides its overflow so that the background stays within the rounded corners.
 */
const styles = StyleSheet.create({
  // Two cards stand beside each other: on narrow phones the plate needs the room.
  card: { flex: 1, gap: 6, padding: metrics.isNarrow ? 7 : 10, borderWidth: 1, borderRadius: 8 },
  dimmed: { opacity: LOCKED },
  add: { minHeight: 90, alignItems: 'center', justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  /** Enlarged, a plate and its figures need a line each. */
  roomy: { flexWrap: 'wrap', justifyContent: 'flex-end' },
  rest: { flex: 1 },
  tone: { borderRadius: 2 },
  frame: { paddingHorizontal: 4, borderWidth: 2, borderRadius: 6 },
  time: { fontFamily: fonts.bold, fontSize: metrics.largeText },
  largeTime: { fontSize: metrics.xLargeText },
  cancelled: { textDecorationLine: 'line-through' },
  small: { fontFamily: fonts.regular, fontSize: metrics.smallText },
  plain: { fontFamily: fonts.regular, fontSize: metrics.normalText },
  plate: { flexGrow: 1, flexShrink: 1, fontFamily: fonts.regular, fontSize: metrics.smallText },
  sold: { fontFamily: fonts.bold, fontSize: metrics.mediumText },
  code: { maxWidth: '50%' },
  bar: { height: 8, borderRadius: 4 },
  contract: {
    alignSelf: 'flex-start',
    overflow: 'hidden',
    paddingHorizontal: 5,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: colors.purple,
    color: colors.purple,
    backgroundColor: colors.purpleHint,
    fontFamily: fonts.medium,
    fontSize: metrics.tinyText,
  },
});
