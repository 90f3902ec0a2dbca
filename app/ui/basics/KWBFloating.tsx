/*
 * Moves its children in and out at the lower edge of their parent by animating `bottom`. Nothing
 * here listens to a list: the owner has to pass its scroll events to `onScroll` of the handle.
 * What was last seen and aimed at is kept in refs, so scrolling causes no render.
 */
import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import {
  Animated,
  Easing,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { metrics } from '../theme';

export interface FloatingHandle {
  onScroll(event: NativeSyntheticEvent<NativeScrollEvent>): void;
}

interface KWBFloatingProps {
  ref?: Ref<FloatingHandle>;
  children?: ReactNode;
  position?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * HIDDEN is a `bottom` that puts the buttons 120 below the parent's edge. Above an offset of
 * NEAR_TOP they are shown whatever the direction.
 */
const HIDDEN = -120;
const STEP = 75;
const NEAR_TOP = 240;

/** Buttons above a list: gone while the reader scrolls down, back on the way up. */
export function KWBFloating({ ref, children, position = metrics.hasNotch ? 30 : 15, style }: KWBFloatingProps) {
  const [bottom] = useState(() => new Animated.Value(position));
  const last = useRef(position);
  const target = useRef(position);

  useImperativeHandle(
    ref,
    () => ({
      onScroll({ nativeEvent }) {
        const { y } = nativeEvent.contentOffset;
        // `last` stays as it is for small moves, so slow scrolling adds up. From 300, events at
        // 340 and 370 do nothing, while 380 is 80 away and hides the buttons.
        if (Math.abs(y - last.current) < STEP) return;
        const next = y < NEAR_TOP || y < last.current ? position : HIDDEN;
        last.current = y;
        // Further steps in the same direction must not start the animation again.
        if (next === target.current) return;
        target.current = next;
        // `bottom` is a layout property, which the native driver cannot animate.
        Animated.timing(bottom, {
          toValue: next,
          duration: 250,
          easing: Easing.bezier(0.42, 0, 1, 1),
          useNativeDriver: false,
        }).start();
      },
    }),
    [bottom, position],
  );

  return (
    <Animated.View style={[{ position: 'absolute', alignSelf: 'center', bottom }, style]}>{children}</Animated.View>
  );
}
