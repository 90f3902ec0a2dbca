import { useRef, type ComponentProps } from 'react';
import type { LayoutRectangle } from 'react-native';
import { KWBTouchableOpacity } from '@/ui';

interface NumberButtonProps extends ComponentProps<typeof KWBTouchableOpacity> {
  /** The finger came near the number, not onto it. */
  onPressBeside?: () => void;
}

/** Dials when it is hit itself. Browsers also turn a touch nearby to the innermost button, and nobody calls by accident. */
export function NumberButton({ onPress, onPressBeside, ...rest }: NumberButtonProps) {
  const place = useRef<LayoutRectangle>(undefined);
  const isBeside = useRef(false);
  return (
    <KWBTouchableOpacity
      {...rest}
      onLayout={({ nativeEvent }) => (place.current = nativeEvent.layout)}
      onPressIn={({ nativeEvent: { locationX: x, locationY: y } }) => {
        const { width = Infinity, height = Infinity } = place.current ?? {};
        isBeside.current = x < 0 || y < 0 || x > width || y > height;
      }}
      onPress={(event) => (isBeside.current ? onPressBeside?.() : onPress?.(event))}
    />
  );
}
