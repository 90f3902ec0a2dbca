import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { TripStore } from '@/data/stores';
import { Bold, KWBIcon, KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles, metrics } from '@/ui/theme';
import { figuresOf, percent } from '../figures';
import type { Board } from './model';

interface SummaryBarProps {
  board: Board;
  onStatistic: () => void;
}

/** How much of the trips in sight is sold, and the way to the figures of the whole day. */
export const SummaryBar = observer(function SummaryBar({ board, onStatistic }: SummaryBarProps) {
  const { sold, capacity, progress } = figuresOf(board.trips);
  // While the day is being read, or could not be, nobody knows.
  const isKnown = TripStore.loaded;
  return (
    <View style={styles.bar}>
      <KWBText as="heading" style={[styles.sold, styles.text]}>
        {`${strings('text_sold')}: `}
        <Bold>{isKnown ? sold : '–'}</Bold>
        {isKnown && `/${capacity} ${strings('text_ticket').toLowerCase()} (${percent(progress)}%)`}
      </KWBText>
      <KWBTouchableOpacity accessibilityRole="button" hitSlop={8} style={appStyles.row} onPress={onStatistic}>
        <KWBText define="active" style={[appStyles.heading, styles.text]}>
          {strings('action_daily_summary')}
        </KWBText>
        <KWBIcon name="chevron-forward-outline" size={18} define="link" />
      </KWBTouchableOpacity>
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { ...appStyles.row, gap: 10, paddingHorizontal: 15, paddingTop: 12, paddingBottom: 6 },
  sold: { flex: 1 },
  text: metrics.isNarrow ? { fontSize: metrics.smallText } : {},
});
