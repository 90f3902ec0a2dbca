import { useRef, useState } from 'react';
import { PanResponder, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useColors } from '../theme';
import { useStable } from '../useStable';

interface SliderProps {
  min: number;
  max: number;
  value: number;
  /** Named for those who cannot see it, with the value as they shall hear it. */
  label: string;
  valueText: string;
  /** On which side of the thumb the chosen part lies. */
  filled: 'left' | 'right';
  onChange: (value: number) => void;
  style?: StyleProp<ViewStyle>;
}

const THUMB = 24;
/** How far a key or a screen reader moves the thumb, as a share of the way. */
const LEAP = 1 / 24;
const leaps: Readonly<Record<string, number>> = {
  increment: LEAP,
  decrement: -LEAP,
  ArrowRight: LEAP,
  ArrowLeft: -LEAP,
};

/** A whole number between two others, by a thumb that follows the finger. The page around it stays where it is. */
export function Slider(props: SliderProps) {
  const { min, max, value, label, valueText, filled, style } = props;
  const { primary, gray } = useColors();
  const [width, setWidth] = useState(0);
  const start = useRef(0);
  const share = (value - min) / (max - min);

  const moveTo = useStable((place: number) => {
    const next = Math.round(min + Math.min(Math.max(place, 0), 1) * (max - min));
    if (next !== value) props.onChange(next);
  });
  const drag = useStable((x: number) => {
    if (width > THUMB) moveTo((x - THUMB / 2) / (width - THUMB));
  });
  const [finger] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: ({ nativeEvent }) => {
        start.current = nativeEvent.locationX;
        drag(start.current);
      },
      onPanResponderMove: (_event, { dx }) => drag(start.current + dx),
    }),
  );
  const leap = (name: string) => {
    const way = leaps[name];
    if (way) moveTo(share + way);
  };
  // Only browsers have one here.
  const keyboard = { onKeyDown: ({ nativeEvent }: { nativeEvent: { key: string } }) => leap(nativeEvent.key) };
  const left = share * Math.max(width - THUMB, 0);
  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={value}
      aria-valuetext={valueText}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => leap(nativeEvent.actionName)}
      tabIndex={0}
      {...keyboard}
      style={[styles.slider, style]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      {...finger.panHandlers}
    >
      <View pointerEvents="none" style={[styles.track, { backgroundColor: gray }]} />
      <View
        pointerEvents="none"
        style={[
          styles.track,
          { backgroundColor: primary },
          filled === 'left' ? { right: width - left - THUMB / 2 } : { left: left + THUMB / 2 },
        ]}
      />
      <View pointerEvents="none" style={[styles.thumb, { left, backgroundColor: primary }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { height: 40, justifyContent: 'center', touchAction: 'none' } as ViewStyle,
  track: { position: 'absolute', left: 0, right: 0, height: 4 },
  thumb: { position: 'absolute', width: THUMB, height: THUMB, borderRadius: THUMB / 2 },
});
