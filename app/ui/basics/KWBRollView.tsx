import { useImperativeHandle, useRef, type Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { hasMouse, useWheel } from './mouse';

export interface RollHandle {
  scrollToOffset(x: number): void;
}

interface KWBRollViewProps extends Omit<ScrollViewProps, 'ref'> {
  ref?: Ref<RollHandle>;
}

/** A row that rolls sideways. Who has a mouse sees by a bar that there is more. */
export function KWBRollView({ ref, ...rest }: KWBRollViewProps) {
  const view = useRef<ScrollView>(null);
  useWheel(view);
  useImperativeHandle(ref, () => ({ scrollToOffset: (x) => view.current?.scrollTo({ x, animated: true }) }), []);
  return <ScrollView horizontal showsHorizontalScrollIndicator={hasMouse()} {...rest} ref={view} />;
}
