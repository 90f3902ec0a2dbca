import { memo, useEffect, useRef } from 'react';
import { StyleSheet, type LayoutRectangle } from 'react-native';
import { KWBRollView, KWBText, KWBTouchableOpacity, KWBView, type RollHandle } from '../basics';
import { useFrame } from '../overlay';
import { appStyles, fonts, helpers, metrics, useScheme } from '../theme';
import { useStable } from '../useStable';

export interface TabBarProps {
  titles: readonly string[];
  shown: number;
  /** Another tab than the one shown was touched. */
  onTurn: (index: number) => void;
}

interface TabTitleProps {
  title: string;
  index: number;
  isShown: boolean;
  onPlace: (index: number, layout: LayoutRectangle) => void;
  onPress: (index: number) => void;
}

/** Of all titles, a turn draws the former one and the new one. */
const TabTitle = memo(function TabTitle({ title, index, isShown, onPlace, onPress }: TabTitleProps) {
  const borderBottomColor = helpers('primary', useScheme());
  return (
    <KWBTouchableOpacity
      accessibilityRole="tab"
      aria-selected={isShown}
      style={[styles.tab, isShown && { borderBottomColor }]}
      onLayout={({ nativeEvent }) => onPlace(index, nativeEvent.layout)}
      onPress={() => onPress(index)}
    >
      <KWBText
        allowFontScaling={false}
        define={isShown ? 'label' : 'subtext'}
        style={[appStyles.subtext, styles.title]}
      >
        {title}
      </KWBText>
    </KWBTouchableOpacity>
  );
});

/** Titles side by side. Few share the width; of many, the shown one is scrolled into view. */
export function TabBar({ titles, shown, onTurn }: TabBarProps) {
  const scroller = useRef<RollHandle>(null);
  const places = useRef<(LayoutRectangle | undefined)[]>([]);
  const { width } = useFrame();

  const reveal = useStable(() => {
    const tab = places.current[shown];
    const last = places.current[titles.length - 1];
    if (!tab || !last) return;
    const centred = tab.x + (tab.width - width) / 2;
    scroller.current?.scrollToOffset(Math.max(0, Math.min(centred, last.x + last.width - width)));
  });
  useEffect(reveal, [reveal, shown, width]);
  const place = useStable((index: number, layout: LayoutRectangle) => {
    places.current[index] = layout;
    reveal();
  });
  const press = useStable((index: number) => index !== shown && onTurn(index));

  return (
    <KWBView define="divider" accessibilityRole="tablist" style={appStyles.divider}>
      <KWBRollView
        ref={scroller}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.tabs}
      >
        {titles.map((title, index) => (
          <TabTitle key={index} title={title} index={index} isShown={index === shown} onPlace={place} onPress={press} />
        ))}
      </KWBRollView>
    </KWBView>
  );
}

const styles = StyleSheet.create({
  tabs: { flexGrow: 1 },
  tab: {
    flexGrow: 1,
    height: 44,
    // Three titles with their counts have room side by side on a phone.
    paddingHorizontal: metrics.widthScreen < 375 ? 4 : 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  title: { fontFamily: fonts.medium, fontSize: metrics.isNarrow ? metrics.smallText : metrics.normalText },
});
