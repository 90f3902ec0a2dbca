import { useImperativeHandle, useRef, type Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

export interface RollHandle {
  scrollToOffset(x: number): void;
}

export function KWBRollView({ ref, ...rest }: Omit<ScrollViewProps, 'ref'> & { ref?: Ref<RollHandle> }) {
  const view = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => ({ scrollToOffset: (x) => view.current?.scrollTo({ x, animated: true }) }), []);
  return <ScrollView {...rest} ref={view} />;
}
