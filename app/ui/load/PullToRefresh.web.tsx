import { useEffect, useRef, useState, type ReactNode } from 'react';
import { ActivityIndicator, Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useColors } from '../theme';
import { useStable } from '../useStable';
import { followPull } from './followPull';

interface PullToRefreshProps {
  refreshing: boolean;
  onRefresh?: () => void;
  /** The scroller hands these in. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const SIDE = 40;
/** Out of sight, with its shadow. */
const AWAY = -SIDE - 5;
/** How far below the top the sign stands while the list is read. */
const REST = 15;
const FARTHEST = 80;
/** Let go of beyond this, the list is read again. */
const FAR_ENOUGH = 45;

/** Browsers draw no control of their own around a scroller. The sign comes down with the finger, the list stays. */
export function PullToRefresh({ refreshing, onRefresh, style, children }: PullToRefreshProps) {
  const frame = useRef<View>(null);
  const [top] = useState(() => new Animated.Value(AWAY));
  const { background, divider, primary } = useColors();

  const settle = useStable(() =>
    Animated.timing(top, { toValue: refreshing ? REST : AWAY, duration: 200, useNativeDriver: false }).start(),
  );
  useEffect(settle, [settle, refreshing]);

  const pull = useStable((travel: number) => top.setValue(Math.min(travel / 2, FARTHEST) + AWAY));
  const release = useStable((travel: number) => {
    if (travel / 2 >= FAR_ENOUGH) onRefresh?.();
    settle();
  });
  useEffect(() => followPull(frame.current, pull, release), [pull, release]);

  return (
    <View ref={frame} style={[style, styles.frame]}>
      {children}
      <Animated.View
        pointerEvents="none"
        role={refreshing ? 'progressbar' : undefined}
        style={[styles.sign, { backgroundColor: background, borderColor: divider, transform: [{ translateY: top }] }]}
      >
        <ActivityIndicator size="small" color={primary} animating={refreshing} hidesWhenStopped={false} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  sign: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  },
});
