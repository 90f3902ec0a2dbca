import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { KWBHandler } from '@/core/system';
import { strings } from '@/core/texts';
import { displayTransit } from '@/data/stores';
import type { JourneyEnd, Place } from '@/domain/customers';
import type { TripTicket } from '@/domain/records';
import { KWBIcon, KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles, colors, fonts } from '@/ui/theme';
import { shuttleOf } from './papers';
import type { Tones } from './tones';

const SHUTTLE = '#1890FF';

interface ShuttleProps {
  ticketId: string;
  end: JourneyEnd;
  tones: Tones;
}

/** The shuttle that serves the passenger. It is assigned after the tickets, so it follows by itself. */
const ShuttleLine = observer(function ShuttleLine({ ticketId, end, tones }: ShuttleProps) {
  const crew = shuttleOf(ticketId, end === 'pickUp');
  if (!crew) return null;
  const color = crew.text ? tones.shuttle : tones.unnamedShuttle;
  return (
    <KWBTouchableOpacity
      accessibilityRole={crew.phone ? 'button' : undefined}
      disabled={!crew.phone}
      style={[appStyles.row, styles.crew]}
      onPress={() => void KWBHandler.dial(crew.phone)}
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
    </KWBTouchableOpacity>
  );
});

interface PlaceLineProps {
  ticket: TripTicket;
  end: JourneyEnd;
  /** Left out where the passenger stays unknown. */
  place?: Place;
  tones: Tones;
}

const PlaceName = observer(function PlaceName({
  end,
  place,
  tones,
}: Required<Pick<PlaceLineProps, 'end' | 'place' | 'tones'>>) {
  const name = displayTransit(place.name);
  if (!name) return null;
  const look =
    end === 'pickUp'
      ? [styles.tag, { backgroundColor: place.isTransit ? SHUTTLE : colors.bergamot }]
      : { color: place.isTransit ? tones.phone : tones.exit };
  return (
    <KWBText allowFontScaling={false} numberOfLines={1} style={[appStyles.text, styles.medium, look]}>
      {name}
    </KWBText>
  );
});

/** Where the passenger gets on or off, and who brings them there. */
export function PlaceLine({ ticket, end, place, tones }: PlaceLineProps) {
  return (
    <View style={styles.side}>
      {place && <PlaceName end={end} place={place} tones={tones} />}
      <ShuttleLine ticketId={ticket.id} end={end} tones={tones} />
    </View>
  );
}

const styles = StyleSheet.create({
  side: { flex: 1, alignItems: 'flex-end' },
  medium: { fontFamily: fonts.medium },
  shrink: { flexShrink: 1 },
  crew: { gap: 5, marginTop: 2 },
  tag: { paddingVertical: 2, paddingHorizontal: 4, borderRadius: 4, overflow: 'hidden', color: colors.white },
});
