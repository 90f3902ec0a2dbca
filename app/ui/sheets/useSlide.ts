import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, type ViewStyle } from 'react-native';

export interface SlideProps {
  isVisible: boolean;
  /** How far below its place a closed sheet stands. */
  distance: number;
  /** Runs when the sheet has gone all the way down. */
  onHidden: () => void;
}

export interface Slide {
  /** How far the sheet stands below its place: the finger that drags it moves this too. */
  shift: Animated.Value;
  /** What a browser moves by its style sheet. */
  panel?: ViewStyle;
  backdrop?: ViewStyle;
}

const DURATION = 220;

/** The way of a sheet up from the bottom edge and down again, driven by the phone's own animations. */
export function useSlide({ isVisible, distance, onHidden }: SlideProps): Slide {
  const [shift] = useState(() => new Animated.Value(distance));
  const finish = useEffectEvent(onHidden);
  const hiddenAt = useEffectEvent(() => distance);
  useEffect(() => {
    const slide = Animated.timing(shift, {
      toValue: isVisible ? 0 : hiddenAt(),
      duration: DURATION,
      easing: isVisible ? Easing.out(Easing.cubic) : Easing.in(Easing.quad),
      useNativeDriver: true,
    });
    slide.start(({ finished }) => {
      if (finished && !isVisible) finish();
    });
    return () => slide.stop();
  }, [isVisible, shift]);
  return { shift };
}
