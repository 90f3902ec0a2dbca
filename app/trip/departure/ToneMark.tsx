import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { TimeTone } from '@/domain/trips';
import { toneColors } from './tones';

export const MARK = 5;

interface ToneMarkProps {
  tone: TimeTone;
  style?: StyleProp<ViewStyle>;
}

/** The state of a trip as an edge of its colour: the time itself could not be read in it. */
export const ToneMark = ({ tone, style }: ToneMarkProps) =>
  tone === 'plain' ? null : <View style={[styles.mark, { backgroundColor: toneColors[tone] }, style]} />;

const styles = StyleSheet.create({ mark: { width: MARK, alignSelf: 'stretch' } });
