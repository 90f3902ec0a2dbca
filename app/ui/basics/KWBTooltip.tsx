/*
 * Shows a bubble beside its children when they are tapped. `spot` alone tells open from closed: a
 * tap has the anchor located, the place comes back through `setSpot`, and the bubble is then drawn
 * in an overlay. Its height is known only after the first layout, so it is laid out unseen and
 * placed again on the next render. The backdrop, the handle and the two hooks for the back key and
 * for leaving all end in the same `close`.
 */
import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { locate, Overlay, useBackKey, useFrame, useOnLeave, useSurface, type Spot } from '../overlay';
import { colors } from '../theme';
import { placeBubble } from './bubble';

export interface TooltipHandle {
  toggleTooltip(): void;
}

interface KWBTooltipProps {
  ref?: Ref<TooltipHandle>;
  /** What the bubble holds. */
  popover: ReactNode;
  width?: number;
  /** The least height: a long text makes the bubble higher. */
  height?: number;
  backgroundColor?: string;
  /** Dims the screen behind the bubble. */
  withOverlay?: boolean;
  withPointer?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
  /** The anchor. */
  children: ReactNode;
}

/**
 * Added to the gap of 4 in placeBubble: where there is room, a bubble with a pointer stands 12
 * from its anchor, one without stands 4.
 */
const POINTER = 8;

/** A bubble beside its anchor, opened and closed by a tap. */
export function KWBTooltip({ ref, children, accessibilityLabel, testID, ...bubble }: KWBTooltipProps) {
  const anchor = useRef<View>(null);
  const [spot, setSpot] = useState<Spot>();
  const close = () => setSpot(undefined);
  const toggleTooltip = () => {
    if (spot) close();
    else locate(anchor.current, setSpot);
  };
  // Without a dependency list the handle is renewed on each render, so a caller's toggle sees the
  // present `spot`; a stale one would locate the anchor again instead of closing.
  useImperativeHandle(ref, () => ({ toggleTooltip }));
  useBackKey(spot !== undefined, close);
  useOnLeave(spot !== undefined, close);

  return (
    <>
      <Pressable
        ref={anchor}
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        aria-expanded={spot !== undefined}
        testID={testID}
        hitSlop={8}
        onPress={toggleTooltip}
      >
        {children}
      </Pressable>
      {spot && (
        <Overlay isModal>
          <Bubble {...bubble} spot={spot} onClose={close} />
        </Overlay>
      )}
    </>
  );
}

interface BubbleProps extends Omit<KWBTooltipProps, 'ref' | 'children' | 'accessibilityLabel' | 'testID'> {
  spot: Spot;
  onClose: () => void;
}

/** A tap anywhere closes it, except on a button that it holds. */
function Bubble({ spot, onClose, popover, ...look }: BubbleProps) {
  const { width = 150, height = 40, backgroundColor = colors.smoke, withOverlay = true, withPointer = true } = look;
  useSurface(true);
  // Undefined again on each opening, as closing unmounts the bubble. Until onLayout reports, the
  // bubble is transparent and has no pointer.
  const [measured, setMeasured] = useState<number>();
  const size = { width, height: measured ?? height };
  // With the least height of 40, a bubble that turns out 90 high is placed for 40 first and then
  // for 90, which can move it above its anchor.
  const { pointer, ...place } = placeBubble(spot, size, useFrame(), withPointer ? POINTER : 0);
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      testID="tooltip-backdrop"
      style={[StyleSheet.absoluteFill, withOverlay && styles.dim]}
      onPress={onClose}
    >
      {withPointer && measured !== undefined && <View style={[styles.pointer, pointer, { backgroundColor }]} />}
      <View
        role="tooltip"
        style={[
          styles.bubble,
          { width, minHeight: height, backgroundColor },
          look.containerStyle,
          place,
          measured === undefined && styles.unplaced,
        ]}
        onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.height)}
      >
        {popover}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  dim: { backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  bubble: { position: 'absolute', padding: 10, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  // Its place depends on its height.
  unplaced: { opacity: 0 },
  pointer: { position: 'absolute', width: 12, height: 12, borderRadius: 2, transform: [{ rotate: '45deg' }] },
});
