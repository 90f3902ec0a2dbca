import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { changeOf, FormatUtil, toPercent, UNKNOWN } from '@/core/numbers';
import { bandOf, type PeriodScore, type ScoreBand } from '@/domain/quality';
import { KWBImage, KWBText, KWBTouchableOpacity } from '@/ui';
import { Change } from '@/ui/charts/Change';
import { appStyles, colors, fonts, metrics, readableOn, SchemeContext } from '@/ui/theme';
import { scoreColors } from './scoreColors';

interface ScoreBoxProps {
  isLoading: boolean;
  current: PeriodScore | undefined;
  /** Of the half month before */
  past: PeriodScore | undefined;
  /** Stands at the right, by what the score comes to. */
  pictures?: Readonly<Record<ScoreBand, string>>;
  onPress?: () => void;
}

/** While nothing is known, there is nothing to judge. */
const neutral = { line: colors.cinder, ground: colors.lightGray };

/** A percentage as it is shown; the score is kept as a share. */
export const percentText = (percent: number) => `${FormatUtil.formatPercent(percent)}%`;

/** The incident score of half a month, in the colours of what it comes to. */
export function ScoreBox({ isLoading, current, past, pictures, onPress }: ScoreBoxProps) {
  const now = isLoading || !current ? undefined : toPercent(current.total_penalty_score);
  const before = past && toPercent(past.total_penalty_score);
  const band = now === undefined ? undefined : bandOf(now);
  const { line, ground } = band ? scoreColors[band] : neutral;
  const isUp = now !== undefined && before !== undefined && now > before;
  return (
    <KWBTouchableOpacity
      accessibilityRole={onPress && 'button'}
      disabled={!onPress || now === undefined}
      testID="score"
      style={[styles.box, { borderColor: line, backgroundColor: ground }]}
      onPress={onPress}
    >
      <View style={styles.texts}>
        <KWBText style={styles.title}>Tổng điểm sự cố</KWBText>
        {isLoading ? (
          <ActivityIndicator color={colors.primaryColor} style={styles.spinner} />
        ) : (
          <>
            <KWBText style={[styles.score, { color: readableOn(ground, line, true) }]}>
              {now === undefined ? UNKNOWN : percentText(now)}
            </KWBText>
            {current && past && before !== undefined && (
              <KWBText style={styles.past}>
                {`So với kỳ trước (${percentText(before)}) `}
                <Change
                  isUp={isUp}
                  ground={ground}
                  isLed
                  isGood={!isUp}
                  change={changeOf(current.total_penalty_score, past.total_penalty_score)}
                />
              </KWBText>
            )}
          </>
        )}
      </View>
      {/* The ground stays light. */}
      {band && pictures && (
        <SchemeContext value="light">
          <KWBImage source={pictures[band]} style={styles.picture} />
        </SchemeContext>
      )}
    </KWBTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  /** As high as all of its lines, so that nothing below moves when they come. */
  box: { ...appStyles.row, borderWidth: 1, borderRadius: 8, padding: 12, gap: 10, minHeight: 104 },
  texts: { flex: 1, gap: 4 },
  title: { ...appStyles.heading, fontFamily: fonts.medium },
  spinner: { alignSelf: 'flex-start' },
  score: { fontFamily: fonts.bold, fontSize: metrics.megaLargeText },
  past: { ...appStyles.blockquote, color: colors.smoke },
  picture: { width: 56, height: 56 },
});
