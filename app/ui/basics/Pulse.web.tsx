import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PulseProps } from './Pulse';

const pulse = (from: number, to: number): object => ({
  animationKeyframes: { '0%': { opacity: from }, '100%': { opacity: to } },
  animationDuration: '800ms',
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease',
});

/** The same box by the style sheet alone: the page has enough to do while it loads. */
export function Pulse({ from, to, style, ...rest }: PulseProps) {
  const look = useMemo(() => StyleSheet.create({ pulse: pulse(from, to) }).pulse, [from, to]);
  return <View {...rest} style={[look, style]} />;
}
