import { useImperativeHandle, useMemo, useRef, useState, type ReactNode, type Ref } from 'react';
import {
  Platform,
  StyleSheet,
  type LayoutChangeEvent,
  type LayoutRectangle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedReaction, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { panned, settledAcross, settledDown, settledScale, shiftOf, zoomed, type ZoomRange } from './place';

export interface ZoomHandle {
  zoomTo(scale: number): void;
}

export interface ZoomAreaProps {
  ref?: Ref<ZoomHandle>;
  start: number;
  range: ZoomRange;
  /** Scales at which the content is drawn otherwise. */
  steps: readonly number[];
  /** How many of them the scale is above. */
  onStep: (passed: number) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const QUICK = { duration: 150 };
/** What is touched reaches so far around the finger. */
const NEAR = 40;
const unknown = { width: 0, height: 0 };

/** A canvas that fingers zoom and move. While they do, nothing on it is drawn anew. */
export default function ZoomArea({ ref, start, range, steps, onStep, style, children }: ZoomAreaProps) {
  const scale = useSharedValue(start);
  /** Where the last zoom ended. */
  const before = useSharedValue({ scale: start, x: 0, y: 0 });
  const offset = { x: useSharedValue(0), y: useSharedValue(0) };
  const pan = useSharedValue({ x: 0, y: 0 });
  const view = useSharedValue(unknown);
  const canvas = useSharedValue(unknown);
  /** How far down a finger came last. */
  const touched = useSharedValue(0);
  const viewHeight = useRef(0);
  const [isMoving, setMoving] = useState(false);
  const { x, y } = offset;

  const gestures = useMemo(() => {
    const settle = (to: number) => {
      'worklet';
      x.set(withTiming(settledAcross(x.get(), to, canvas.get().width, view.get().width), QUICK));
      y.set(withTiming(settledDown(y.get(), to, canvas.get().height, view.get().height), QUICK));
    };
    const zoom = (to: number, focusX: number, focusY: number) => {
      'worklet';
      const from = before.get();
      x.set(zoomed(from.x, from.scale, to, focusX));
      y.set(zoomed(from.y, from.scale, to, focusY));
    };
    const remember = (to: number) => {
      'worklet';
      before.set({ scale: to, x: x.get(), y: y.get() });
    };
    const moving = Gesture.Pan()
      .averageTouches(true)
      .onTouchesDown(({ allTouches: [finger] }) => {
        if (finger) touched.set(finger.y);
      })
      .onStart(() => {
        scheduleOnRN(setMoving, true);
      })
      .onUpdate(({ translationX, translationY }) => {
        pan.set({ x: translationX, y: translationY });
      })
      .onEnd(() => {
        const { x: right, y: down } = pan.get();
        const from = before.get();
        // Fingers may go on zooming when they no longer pan.
        before.set({
          scale: from.scale,
          x: panned(scale.get(), from.x, right),
          y: panned(scale.get(), from.y, down),
        });
        x.set(panned(scale.get(), x.get(), right));
        y.set(panned(scale.get(), y.get(), down));
        pan.set({ x: 0, y: 0 });
        settle(settledScale(scale.get(), range));
      })
      .onFinalize(() => {
        scheduleOnRN(setMoving, false);
      });
    const pinching = Gesture.Pinch()
      .onStart(() => {
        remember(scale.get());
      })
      .onUpdate(({ scale: spread, focalX, focalY }) => {
        const to = before.get().scale * spread;
        scale.set(to);
        zoom(to, focalX - view.get().width / 2, focalY);
      })
      .onEnd(() => {
        const to = settledScale(scale.get(), range);
        scale.set(withTiming(to, QUICK));
        settle(to);
      });
    return {
      fingers: Gesture.Simultaneous(moving, pinching),
      zoomTo: (to: number) => {
        'worklet';
        remember(scale.get());
        zoom(to, 0, view.get().height / 2);
        scale.set(withTiming(to, QUICK));
        settle(to);
      },
      /** What is smaller now must not leave an edge free, and what was touched stays in a view that became lower. */
      fit: (lower: number) => {
        'worklet';
        const below = touched.get() + NEAR - view.get().height;
        if (lower > 0 && below > 0) y.set(y.get() - Math.min(below, lower) / scale.get());
        settle(scale.get());
      },
    };
  }, [before, canvas, pan, range, scale, touched, view, x, y]);

  // Where the fingers' values live, one that was just set can be read: the script gets the former one on phones.
  useImperativeHandle(ref, () => ({ zoomTo: (to) => scheduleOnUI(gestures.zoomTo, to) }), [gestures]);
  useAnimatedReaction(
    () => steps.filter((step) => scale.get() > step).length,
    (passed, former) => {
      if (passed !== former) scheduleOnRN(onStep, passed);
    },
  );
  const place = useAnimatedStyle(() => ({
    opacity: canvas.get().width > 0 ? 1 : 0,
    transform: [
      {
        translateX:
          (view.get().width - canvas.get().width * scale.get()) / 2 + shiftOf(scale.get(), x.get(), pan.get().x),
      },
      { translateY: shiftOf(scale.get(), y.get(), pan.get().y) },
      { scale: scale.get() },
    ],
  }));

  const measure = (size: typeof view, { width, height }: LayoutRectangle, lower = 0) => {
    size.set({ width, height });
    scheduleOnUI(gestures.fit, lower);
  };
  const measureView = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    measure(view, layout, viewHeight.current - layout.height);
    viewHeight.current = layout.height;
  };
  return (
    <GestureHandlerRootView style={[styles.view, style]} onLayout={measureView}>
      <GestureDetector gesture={gestures.fingers}>
        <Animated.View style={StyleSheet.absoluteFill}>
          <Animated.View
            pointerEvents={isMoving ? 'none' : 'auto'}
            style={[styles.canvas, isMoving && styles.moving, place]}
            onLayout={({ nativeEvent: { layout } }) => measure(canvas, layout)}
          >
            {children}
          </Animated.View>
        </Animated.View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

/** Browsers move a layer of its own without drawing it again; standing still it has to be drawn sharply. */
const ownLayer = { willChange: 'transform' } as ViewStyle;

const styles = StyleSheet.create({
  moving: Platform.OS === 'web' ? ownLayer : {},
  view: { overflow: 'hidden' },
  canvas: { position: 'absolute', left: 0, top: 0, transformOrigin: 'top left' },
});
