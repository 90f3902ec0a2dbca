import { memo, useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type LayoutChangeEvent, type ScrollView } from 'react-native';
import Animated, {
  scrollTo,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useSharedValue,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { KWBChip, KWBView } from '../basics';
import { useWheel } from '../basics/mouse';
import { appStyles } from '../theme';
import { useStable } from '../useStable';
import { EDGE, firstBelow, followed, topOf, type Heights } from './sections';

export interface Section {
  key: string;
  /** Of its chip. A section without one cannot be jumped to. */
  title?: string;
  /** Something in it waits for the user. */
  hasBadge?: boolean;
  /** Keeps the room between it and the next one itself: a section may come to nothing. */
  content: ReactNode;
}

export interface SectionHandle {
  /** To the section of that key; to the top while it is not there yet. */
  scrollTo(key: string): void;
}

interface ChipsProps {
  /** Those that have been drawn. */
  sections: readonly Section[];
  keys: readonly string[];
  heights: SharedValue<Heights>;
  offset: SharedValue<number>;
  /** Of the whole page. */
  height: SharedValue<number>;
  onPress: (key: string) => void;
}

interface ChipProps extends Pick<Section, 'title' | 'hasBadge'> {
  id: string;
  isShown: boolean;
  onPress: (key: string) => void;
}

const Chip = memo(({ id, title, hasBadge, isShown, onPress }: ChipProps) => (
  <KWBChip title={title} hasBadge={hasBadge} selected={isShown} onPress={() => onPress(id)} />
));

/** Follows the page without drawing: only another section in sight marks another chip. */
function Chips({ sections, keys, heights, offset, height, onPress }: ChipsProps) {
  const bar = useAnimatedRef<ScrollView>();
  const width = useSharedValue(0);
  const titled = sections.map(({ key }) => key);
  const [reached, setReached] = useState<string>();
  const shown = reached ?? titled[0];
  useWheel(bar);
  useAnimatedReaction(
    () => followed(offset.get(), height.get(), width.get()),
    (x, former) => {
      if (former !== null && x !== former) scrollTo(bar, x, 0, false);
    },
  );
  useAnimatedReaction(
    () => firstBelow(keys, titled, heights.get(), offset.get()),
    (key, former) => {
      if (key !== undefined && key !== former) scheduleOnRN(setReached, key);
    },
  );
  return (
    <KWBView define="divider" style={appStyles.divider}>
      <Animated.ScrollView
        ref={bar}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.chips}
        onContentSizeChange={(size) => width.set(size)}
      >
        {sections.map(({ key, title, hasBadge }) => (
          <Chip key={key} id={key} title={title} hasBadge={hasBadge} isShown={key === shown} onPress={onPress} />
        ))}
      </Animated.ScrollView>
    </KWBView>
  );
}

interface SectionPageProps {
  ref?: Ref<SectionHandle>;
  sections: readonly Section[];
}

/** Cards below each other. Chips above them name them, follow the page and lead to each. */
export function SectionPage({ ref, sections }: SectionPageProps) {
  const page = useAnimatedRef<ScrollView>();
  const offset = useSharedValue(0);
  const height = useSharedValue(0);
  const heights = useSharedValue<Heights>({});
  const measured = useRef<Heights>({});
  const [drawn, setDrawn] = useState<readonly string[]>([]);
  const keys = sections.map(({ key }) => key);
  const follow = useAnimatedScrollHandler((event) => {
    offset.set(event.contentOffset.y);
  });

  const measure = (key: string) => (event: LayoutChangeEvent) => {
    const own = event.nativeEvent.layout.height;
    measured.current = { ...measured.current, [key]: own };
    heights.set(measured.current);
    if (own > 0) setDrawn((known) => (known.includes(key) ? known : [...known, key]));
  };
  const jump = useStable((key: string) => {
    const y = drawn.includes(key) ? Math.max(topOf(keys, measured.current, key) - EDGE, 0) : 0;
    page.current?.scrollTo({ y, animated: true });
  });
  useImperativeHandle(ref, () => ({ scrollTo: jump }), [jump]);

  return (
    <View style={styles.page}>
      <Chips
        sections={sections.filter(({ key, title }) => title && drawn.includes(key))}
        keys={keys}
        heights={heights}
        offset={offset}
        height={height}
        onPress={jump}
      />
      <Animated.ScrollView
        ref={page}
        scrollEventThrottle={16}
        contentContainerStyle={styles.content}
        onScroll={follow}
        onContentSizeChange={(_width, size) => height.set(size)}
      >
        {sections.map(({ key, content }) => (
          <View key={key} onLayout={measure(key)}>
            {content}
          </View>
        ))}
      </Animated.ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  chips: { gap: 8, paddingHorizontal: 15, paddingVertical: 8 },
  content: { paddingTop: EDGE, paddingBottom: 15 },
});
