import { memo } from 'react';
import { StyleSheet, type LayoutRectangle } from 'react-native';
import { KWBRollView, KWBText, KWBTouchableOpacity, KWBView } from '../basics';
import { appStyles, fonts, helpers, metrics, useScheme } from '../theme';
import { useStable } from '../useStable';
import { useRevealed } from './useRevealed';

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
  const { row, place } = useRevealed(shown, titles.length);
  const press = useStable((index: number) => index !== shown && onTurn(index));

  return (
    <KWBView define="divider" accessibilityRole="tablist" style={appStyles.divider}>
      <KWBRollView
        ref={row}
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
