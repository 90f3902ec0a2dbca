import { useEffect, useState } from 'react';
import { Animated, Easing, type ViewProps } from 'react-native';

export interface PulseProps extends ViewProps {
  /** Lowest and highest opacity. */
  from: number;
  to: number;
}

const LEG = 800;

/** A box whose opacity runs to and fro, driven by the phone's own animations. */
export function Pulse({ from, to, style, ...rest }: PulseProps) {
  const [opacity] = useState(() => new Animated.Value(from));
  useEffect(() => {
    const leg = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: LEG, easing: Easing.ease, useNativeDriver: true });
    const pulse = Animated.loop(Animated.sequence([leg(to), leg(from)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity, from, to]);
  return <Animated.View {...rest} style={[{ opacity }, style]} />;
}
