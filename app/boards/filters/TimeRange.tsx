/*
 * Shows a span of departure times and lets two sliders move its ends. It holds no state: a slider
 * reports a whole new pair, with its own end changed and the other as it was, and the parent
 * passes that pair back in. As the two sliders share no minute, the ends cannot cross.
 */
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { toTime } from '@/domain/trips';
import { Slider, KWBText } from '@/ui';
import { appStyles, fonts } from '@/ui/theme';

interface TimeRangeProps {
  /** First and last minute of the day; the whole day without. */
  ranges?: readonly number[];
  onChange: (ranges: readonly number[]) => void;
}

/**
 * Minutes since midnight: noon is 12 × 60 = 720, so the first slider stops at 719, which is 11:59.
 */
const NOON = 720;
/**
 * 23 × 60 + 59, the last minute before midnight.
 */
const LAST = 1439;

/** From when to when trips depart: it begins before noon and ends after it. */
export function TimeRange({ ranges = [], onChange }: TimeRangeProps) {
  const [from = 0, to = LAST] = ranges;
  const title = strings('text_time_trip');
  return (
    <View style={styles.range}>
      <View style={styles.ends}>
        <KWBText define="active" style={styles.time}>
          {toTime(from)}
        </KWBText>
        <KWBText define="active" style={styles.time}>
          {toTime(to)}
        </KWBText>
      </View>
      <View style={appStyles.row}>
        <Slider
          min={0}
          max={NOON - 1}
          value={from}
          label={`${title}: ${strings('text_from')}`}
          valueText={toTime(from)}
          filled="right"
          style={styles.half}
          onChange={(minute) => onChange([minute, to])}
        />
        <Slider
          min={NOON}
          max={LAST}
          value={to}
          label={`${title}: ${strings('text_to')}`}
          valueText={toTime(to)}
          filled="left"
          style={styles.half}
          onChange={(minute) => onChange([from, minute])}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  range: { gap: 4 },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
  time: { ...appStyles.text, fontFamily: fonts.medium },
  half: { flex: 1 },
});
