import { useImperativeHandle, useRef, type Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { hasMouse, useWheel } from './mouse';

export interface RollHandle {
  scrollToOffset(x: number): void;
}

interface KWBRollViewProps extends Omit<ScrollViewProps, 'ref'> {
  ref?: Ref<RollHandle>;
  /** High enough to be in the way of who rolls the page with a wheel: that one leaves the row alone. */
  isHigh?: boolean;
}

const nothing = { current: null };

/** A row that rolls sideways. Who has a mouse sees by a bar that there is more. */
export function KWBRollView({ ref, isHigh, ...rest }: KWBRollViewProps) {
  const view = useRef<ScrollView>(null);
  useWheel(isHigh ? nothing : view);
  useImperativeHandle(ref, () => ({ scrollToOffset: (x) => view.current?.scrollTo({ x, animated: true }) }), []);
  return <ScrollView horizontal showsHorizontalScrollIndicator={hasMouse()} {...rest} ref={view} />;
}
