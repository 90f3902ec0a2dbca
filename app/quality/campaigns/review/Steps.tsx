/*
 * Draws the steps of a review as a row of numbered titles and rolls it so that the present one
 * stands at the left. The parent owns the position and passes it as an index from 0. Each change
 * of it, or of the width of the frame, rolls the row anew. Nothing here moves the review on.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { whenIdle } from '@/core/runtime';
import { KWBRollView, KWBText, KWBView, type RollHandle } from '@/ui';
import { useFrame } from '@/ui/overlay';
import { appStyles, colors, fonts, metrics } from '@/ui/theme';

interface StepsProps {
  titles: readonly string[];
  shown: number;
}

/**
 * Used for the space between the steps and again for the offset to roll to. Both must take it from
 * here, or the row stops beside the step.
 */
const GAP = 8;

/** How far the review has come. The present step stands at the beginning. */
export function Steps({ titles, shown }: StepsProps) {
  const roller = useRef<RollHandle>(null);
  // Half the frame for each step, so the present one and most of the next are in sight. The same
  // width is added as padding behind the last step. With a width of 200 and three steps the
  // content is 816 long, so a frame of 400 can roll as far as 416, just where the third step
  // begins.
  const width = useFrame().width / 2;
  // With a width of 200 the step at index 2 begins at 2 * 208 = 416. What whenIdle returns becomes
  // the cleanup of the effect.
  useEffect(() => whenIdle(() => roller.current?.scrollToOffset(shown * (width + GAP))), [shown, width]);
  return (
    <KWBView define="enabled">
      <KWBRollView
        ref={roller}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={[styles.steps, { paddingRight: width }]}
      >
        {titles.map((title, index) => {
          // Tells the present step apart by more than its place: it is filled, at full strength,
          // and marked as current for screen readers.
          const isShown = index === shown;
          return (
            <View
              key={index}
              aria-current={isShown ? 'step' : undefined}
              style={[styles.step, { width }, !isShown && styles.other]}
            >
              {index > 0 && (
                <KWBText allowFontScaling={false} style={styles.text}>
                  ─
                </KWBText>
              )}
              <View style={[styles.number, isShown && styles.filled]}>
                <KWBText allowFontScaling={false} style={[styles.digits, isShown && styles.inverse]}>
                  {index + 1}
                </KWBText>
              </View>
              <KWBText
                allowFontScaling={false}
                numberOfLines={1}
                ellipsizeMode="tail"
                style={[styles.text, styles.title]}
              >
                {title}
              </KWBText>
            </View>
          );
        })}
      </KWBRollView>
    </KWBView>
  );
}

const styles = StyleSheet.create({
  steps: { gap: GAP, paddingVertical: 10 },
  step: { ...appStyles.row, gap: 6, paddingLeft: 8 },
  other: { opacity: 0.8 },
  number: {
    minWidth: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    borderWidth: 1.5,
    borderColor: colors.white,
  },
  filled: { backgroundColor: colors.white },
  digits: { fontSize: metrics.smallText, fontFamily: fonts.bold, color: colors.white },
  inverse: { color: colors.primaryColor },
  text: { fontSize: metrics.normalText, fontFamily: fonts.regular, color: colors.white },
  title: { flex: 1 },
});
