import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { KWBHandler } from '@/core/system';
import { strings } from '@/core/texts';
import { displayTransit } from '@/data/stores';
import type { JourneyEnd, Place } from '@/domain/customers';
import type { TripTicket } from '@/domain/records';
import { KWBIcon, KWBText } from '@/ui';
import { appStyles, colors, fonts, metrics } from '@/ui/theme';
import { NumberButton } from './NumberButton';
import { shuttleOf } from './papers';
import type { Tones } from './tones';

const SHUTTLE = '#1890FF';

interface ShuttleProps {
  ticketId: string;
  end: JourneyEnd;
  tones: Tones;
  onPressBeside?: () => void;
}

/** The shuttle that serves the passenger. It is assigned after the tickets, so it follows by itself. */
const ShuttleLine = observer(function ShuttleLine({ ticketId, end, tones, onPressBeside }: ShuttleProps) {
  const crew = shuttleOf(ticketId, end === 'pickUp');
  if (!crew) return null;
  const color = crew.text ? tones.shuttle : tones.unnamedShuttle;
  return (
    <NumberButton
      accessibilityRole={crew.phone ? 'button' : undefined}
      disabled={!crew.phone}
      style={[appStyles.row, styles.crew]}
      onPress={() => void KWBHandler.dial(crew.phone)}
      onPressBeside={onPressBeside}
    >
      <KWBIcon
        type="material-community"
        name={end === 'pickUp' ? 'arrow-up-box' : 'arrow-down-box'}
        size={18}
        color={color}
      />
      <KWBText numberOfLines={1} style={[appStyles.subtext, styles.medium, styles.shrink, { color }]}>
        {crew.text ?? strings('text_assigned_transit')}
      </KWBText>
      {crew.phone !== '' && <KWBIcon type="material-community" name="phone" size={15} color={color} />}
    </NumberButton>
  );
});

interface PlaceLineProps {
  ticket: TripTicket;
  end: JourneyEnd;
  /** Left out where the passenger stays unknown. */
  place?: Place;
  tones: Tones;
  /** The finger came near the driver's number, but meant the card. */
  onPressBeside?: () => void;
}

/** The colour of a place, by how the passenger gets there; it cannot be read on most tickets. */
const edges = {
  pickUp: { stop: colors.bergamot, shuttle: SHUTTLE },
  dropOff: { stop: colors.cherry, shuttle: colors.blue },
};

/** A longer name stands in smaller letters, so that few need a second line. */
const LONG = 16;

const inBox = (borderColor: string) => [styles.box, { borderColor }];

const PlaceName = observer(function PlaceName({
  end,
  place,
  tones,
}: Required<Pick<PlaceLineProps, 'end' | 'place' | 'tones'>>) {
  const name = displayTransit(place.name);
  if (!name) return null;
  const color = end === 'dropOff' && place.isTransit ? tones.shuttleStop : undefined;
  const look = color ? { color } : inBox(edges[end][place.isTransit ? 'shuttle' : 'stop']);
  return (
    <KWBText
      allowFontScaling={false}
      numberOfLines={2}
      style={[appStyles.text, styles.medium, styles.name, name.length > LONG && styles.long, look]}
    >
      {name}
    </KWBText>
  );
});

/** Where the passenger gets on or off, and who brings them there. */
export function PlaceLine({ ticket, end, place, tones, onPressBeside }: PlaceLineProps) {
  return (
    <View style={styles.side}>
      {place && <PlaceName end={end} place={place} tones={tones} />}
      <ShuttleLine ticketId={ticket.id} end={end} tones={tones} onPressBeside={onPressBeside} />
    </View>
  );
}

const styles = StyleSheet.create({
  side: { flex: 1, alignItems: 'flex-end' },
  medium: { fontFamily: fonts.medium },
  name: { textAlign: 'right' },
  long: { fontSize: metrics.smallText },
  shrink: { flexShrink: 1 },
  crew: { gap: 5, marginTop: 2 },
  box: {
    paddingVertical: 1,
    paddingHorizontal: 3,
    borderWidth: 1,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: colors.white,
    color: colors.primaryTextColor,
  },
});
