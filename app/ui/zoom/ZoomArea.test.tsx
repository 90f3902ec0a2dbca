/*
 * Renders the canvas with its native libraries replaced, gives it a size, and checks that zooming
 * through the handle keeps the same height of the canvas in the middle of the view. Shared values
 * become plain closures: scheduled work changes them at once, other code a microtask later. The
 * style functions that the component hands over are collected, and the latest is run to read the
 * transform.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useState as mockState, type PropsWithChildren } from 'react';
import { Text, View as mockView, type ViewStyle } from 'react-native';
import ZoomArea, { type ZoomHandle } from './ZoomArea';

/** What runs beside the script on phones, one job after the other. Only there a value counts as soon as it is set. */
const mockBeside = {
  isNow: false,
  run(work: () => void) {
    // Jobs run in the order they were queued, so a size set just before `fit` is scheduled is
    // already there when `fit` reads it.
    queueMicrotask(() => {
      mockBeside.isNow = true;
      work();
      mockBeside.isNow = false;
    });
  },
};
const mockStyles: (() => ViewStyle)[] = [];

jest.mock('react-native-worklets', () => ({
  scheduleOnUI: (work: (...given: unknown[]) => void, ...given: unknown[]) => mockBeside.run(() => work(...given)),
}));
/** No finger touches it here. */
jest.mock('react-native-gesture-handler', () => {
  // Any property read gives a function that returns the same proxy, so a chain of builder calls of
  // any length works and its handlers are dropped.
  const gesture: object = new Proxy({}, { get: () => () => gesture });
  return {
    Gesture: gesture,
    GestureDetector: ({ children }: PropsWithChildren) => children,
    GestureHandlerRootView: mockView,
  };
});
jest.mock('react-native-reanimated', () => {
  const shared = (value: unknown) => ({
    get: () => value,
    set(next: unknown) {
      if (mockBeside.isNow) value = next;
      else mockBeside.run(() => (value = next));
    },
  });
  return {
    __esModule: true,
    default: { View: mockView },
    useSharedValue: (first: unknown) => mockState(() => shared(first))[0],
    useAnimatedStyle: (style: () => ViewStyle) => void mockStyles.push(style),
    useAnimatedReaction: () => undefined,
    withTiming: (to: number) => to,
  };
});

test('a button that zooms keeps the middle of the view in the middle', async () => {
  const area = createRef<ZoomHandle>();
  const range = { least: 0.5, most: 3 };
  render(
    <ZoomArea ref={area} start={1} range={range} steps={[]} onStep={() => undefined}>
      <Text>Tầng 1</Text>
    </ZoomArea>,
  );
  const tall = (height: number) => ({ nativeEvent: { layout: { width: 300, height } } });
  await act(async () => fireEvent(screen.root, 'layout', tall(400)));
  await act(async () => fireEvent(screen.getByText('Tầng 1'), 'layout', tall(1600)));
  /** Which height of the canvas lies in the middle of the view. */
  function middle() {
    const [, { translateY }, { scale }] = mockStyles.at(-1)?.().transform as [
      object,
      { translateY: number },
      { scale: number },
    ];
    // The view is 400 high, so its middle is at 200. Zooming from 1 to 2 gives an offset of 200 *
    // (1/2 - 1) = -100 and a translation of -200; (200 + 200) / 2 is 200 again.
    return (200 - translateY) / scale;
  }
  for (const scale of [2, 3, 1]) {
    await act(async () => area.current?.zoomTo(scale));
    expect(middle()).toBeCloseTo(200);
  }
});
