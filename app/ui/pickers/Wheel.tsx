import { useEffect, useMemo, useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, Text, View } from 'react-native';
import { KWBView } from '../basics';
import { appStyles, helpers, metrics, useScheme } from '../theme';
import { useStable } from '../useStable';

interface WheelProps {
  label: string;
  items: readonly string[];
  /** The entry in force. A wheel turned to one that its owner does not accept turns back. */
  index: number;
  onTurn: (index: number) => void;
}

const ROW = 41;
export const WHEEL_HEIGHT = 216;
const EDGE = (WHEEL_HEIGHT - ROW) / 2;
const STILL = 80;
/** Entries drawn on either side of the one in the middle. */
const REACH = 12;

/** A column of entries that comes to rest on one of them. It reports when it rests after being turned by hand. */
export function Wheel({ label, items, index, onTurn }: WheelProps) {
  const scroll = useRef<ScrollView>(null);
  const offset = useRef(index * ROW);
  const isHeld = useRef(false);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [start] = useState({ x: 0, y: index * ROW });
  const [centre, setCentre] = useState(index);
  const scheme = useScheme();

  const roll = useStable(() => {
    const place = index * ROW;
    if (Math.abs(offset.current - place) > 1) scroll.current?.scrollTo({ y: place, animated: true });
  });
  const turnTo = useStable((next: number) => {
    clearTimeout(rest.current);
    if (next === index) {
      roll();
      return;
    }
    onTurn(next);
    // The owner's answer is a moment away. Rolling before it comes would undo the turn.
    rest.current = setTimeout(roll, STILL);
  });
  const settle = useStable(() => {
    const nearest = Math.round(offset.current / ROW);
    // Browsers still report a wheel that has gone, as if it stood at its first entry.
    if (scroll.current && !isHeld.current) turnTo(Math.min(items.length - 1, Math.max(0, nearest)));
  });
  const restSoon = () => {
    clearTimeout(rest.current);
    rest.current = setTimeout(settle, STILL);
  };

  const hold = () => {
    isHeld.current = true;
  };
  const release = () => {
    isHeld.current = false;
    restSoon();
  };

  useEffect(() => {
    scroll.current?.scrollTo({ y: offset.current, animated: false });
    return () => clearTimeout(rest.current);
  }, []);
  useEffect(roll, [index, roll]);

  const from = Math.max(0, centre - REACH);
  const to = Math.min(items.length, centre + REACH + 1);
  const rows = useMemo(
    () =>
      items.slice(from, to).map((item, place) => (
        <Text
          key={item}
          allowFontScaling={false}
          style={[styles.row, helpers('text', scheme)]}
          onPress={() => turnTo(from + place)}
        >
          {item}
        </Text>
      )),
    [items, from, to, scheme, turnTo],
  );

  return (
    <View
      style={styles.wheel}
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      aria-valuetext={items[index]}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => {
        const next = index + (nativeEvent.actionName === 'increment' ? 1 : -1);
        if (items[next] !== undefined) turnTo(next);
      }}
    >
      <ScrollView
        ref={scroll}
        testID={`wheel-${label}`}
        aria-label={label}
        tabIndex={0}
        contentOffset={start}
        contentContainerStyle={{
          paddingTop: EDGE + from * ROW,
          paddingBottom: EDGE + (items.length - to) * ROW,
        }}
        snapToInterval={ROW}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScrollBeginDrag={hold}
        onScrollEndDrag={release}
        {...(Platform.OS === 'web' && { onTouchStart: hold, onTouchEnd: release, onTouchCancel: release })}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.y;
          const passing = Math.round(offset.current / ROW);
          if (Math.abs(passing - centre) > REACH / 2) setCentre(passing);
          restSoon();
        }}
      >
        {rows}
      </ScrollView>
      <Veil style={{ top: 0 }} />
      <Veil style={{ bottom: 0 }} />
    </View>
  );
}

/** Lets the entries above and below the chosen one step back. */
const Veil = ({ style }: { style: { top?: number; bottom?: number } }) => (
  <KWBView define="sheet" pointerEvents="none" style={[styles.veil, style]} />
);

/** Marks the row in which the chosen entries stand, across all wheels. */
export const WheelBand = () => (
  <KWBView define="divider" pointerEvents="none" style={[appStyles.wave, { top: EDGE, height: ROW }]} />
);

const styles = StyleSheet.create({
  wheel: { flex: 1, height: WHEEL_HEIGHT },
  row: {
    ...appStyles.text,
    height: ROW,
    lineHeight: ROW,
    fontSize: metrics.xLargeText,
    textAlign: 'center',
  },
  veil: { position: 'absolute', left: 0, right: 0, height: EDGE, opacity: 0.55 },
});
