import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import type { Slide, SlideProps } from './useSlide';

const DURATION = 220;

const below = { transform: 'translateY(100%)' };

const moving = (animationKeyframes: object, easing: string, animationFillMode = 'none'): object => ({
  animationKeyframes,
  animationFillMode,
  animationDuration: `${DURATION}ms`,
  animationTimingFunction: `cubic-bezier(${easing})`,
});

const styles = StyleSheet.create({
  rise: moving({ '0%': below }, '0.22, 0.61, 0.36, 1'),
  // It stays down there until it is taken away.
  sink: moving({ '100%': below }, '0.55, 0.09, 0.68, 0.53', 'forwards'),
  appear: moving({ '0%': { opacity: 0 } }, '0.22, 0.61, 0.36, 1'),
});

/** The same way by the style sheet alone: the page is busy drawing what the sheet holds. */
export function useSlide({ isVisible, onHidden }: SlideProps): Slide {
  const [shift] = useState(() => new Animated.Value(0));
  const finish = useEffectEvent(onHidden);
  useEffect(() => {
    if (isVisible) return undefined;
    const end = setTimeout(finish, DURATION);
    return () => {
      clearTimeout(end);
      shift.setValue(0);
    };
  }, [isVisible, shift]);
  return { shift, panel: isVisible ? styles.rise : styles.sink, backdrop: styles.appear };
}
