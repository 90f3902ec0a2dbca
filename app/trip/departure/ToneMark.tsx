import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { TimeTone } from '@/domain/trips';
import { metrics } from '@/ui/theme';
import { toneColors } from './tones';

export const MARK = metrics.isNarrow ? 3 : 5;

interface ToneMarkProps {
  tone: TimeTone;
  style?: StyleProp<ViewStyle>;
}

/** The state of a trip as an edge of its colour: the time itself could not be read in it. */
export const ToneMark = ({ tone, style }: ToneMarkProps) => (
  <View style={[styles.mark, { backgroundColor: toneColors[tone] }, style]} />
);

const styles = StyleSheet.create({ mark: { width: MARK, alignSelf: 'stretch' } });
