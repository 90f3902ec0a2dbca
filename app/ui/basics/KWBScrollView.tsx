/*
 * Wraps a vertical scroll view that can be moved through a handle and, as a form, scrolls the
 * focused input out from under the keyboard. Each scroll event stores the offset; when the
 * keyboard has opened, the input and the list are measured and `offsetAbove` turns the numbers
 * into a new offset.
 */
import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Keyboard, ScrollView, TextInput, type ScrollViewProps } from 'react-native';
import { offsetAbove } from './aboveKeyboard';
import { whenDragged } from './whenDragged';

export interface ScrollHandle {
  scrollToTop(): void;
  scrollToEnd(): void;
  scrollToOffset(y: number): void;
}

interface KWBScrollViewProps extends Omit<ScrollViewProps, 'ref'> {
  ref?: Ref<ScrollHandle>;
  /** True unless told otherwise: a form, which brings the focused input above the keyboard. */
  autoFocus?: boolean;
  extraHeight?: number;
}

const EXTRA_HEIGHT = 40;

/** A tap reaches the controls of a form while the keyboard is open. */
const formProps: ScrollViewProps = {
  keyboardDismissMode: whenDragged,
  keyboardShouldPersistTaps: 'handled',
  showsVerticalScrollIndicator: false,
};

export function KWBScrollView({
  ref,
  autoFocus = true,
  extraHeight = EXTRA_HEIGHT,
  onScroll,
  ...rest
}: KWBScrollViewProps) {
  const view = useRef<ScrollView>(null);
  // A ref, since the keyboard listener needs the latest offset and no render depends on it.
  const offset = useRef(0);
  // Keeps the values of the first render, so the listener is added once. A later change of
  // `autoFocus` affects the form props below but not the listener.
  const [first] = useState({ autoFocus, extraHeight });

  useImperativeHandle(ref, () => {
    const scrollToOffset = (y: number) => view.current?.scrollTo({ y, animated: true });
    return {
      scrollToTop: () => scrollToOffset(0),
      scrollToEnd: () => view.current?.scrollToEnd({ animated: true }),
      scrollToOffset,
    };
  }, []);

  useEffect(() => {
    if (!first.autoFocus) return undefined;
    const opened = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
      const { screenY: keyboardTop } = endCoordinates;
      // Measuring answers through callbacks, so the list is measured inside the first one, when
      // the input's place is known. Both are measured in the window. Without a focused input
      // nothing happens.
      TextInput.State.currentlyFocusedInput()?.measureInWindow((_x, top, _width, height) => {
        view.current?.getNativeScrollRef()?.measureInWindow((_left, listTop) => {
          const covered = { top, height, keyboardTop, listTop, offset: offset.current };
          const y = offsetAbove({ ...covered, extraHeight: first.extraHeight });
          // Undefined means that no scrolling is needed; 0 is a valid target, hence no plain truth
          // test.
          if (y !== undefined) view.current?.scrollTo({ y, animated: true });
        });
      });
    });
    // Without this the listener would outlive the screen.
    return () => opened.remove();
  }, [first]);

  // The caller's props follow the form props and can override them. `ref`, the throttle and
  // `onScroll` come last, because the offset must be tracked in any case.
  return (
    <ScrollView
      {...(autoFocus && formProps)}
      {...rest}
      ref={view}
      scrollEventThrottle={16}
      onScroll={(event) => {
        offset.current = event.nativeEvent.contentOffset.y;
        // The caller's handler was taken out of `rest` and is called from here, after the offset
        // is stored.
        onScroll?.(event);
      }}
    />
  );
}
