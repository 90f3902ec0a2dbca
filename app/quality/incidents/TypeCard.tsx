import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { UNKNOWN } from '@/core/numbers';
import { percentText } from '@/reports';
import { KWBText, KWBTouchableOpacity } from '@/ui';
import { Change } from '@/ui/charts/Change';
import { Help } from '@/ui/figures';
import { appStyles, fonts, metrics, useColors } from '@/ui/theme';
import type { Movement } from './movement';

interface TypeCardProps {
  title: string;
  description: string;
  isLoading: boolean;
  /** The score of this type; nothing where it is not known. */
  percent: number | undefined;
  movement: Movement | undefined;
  onPress: () => void;
}

/** The score of one type of incident; a touch tells how it comes about. */
export function TypeCard({ title, description, isLoading, percent, movement, onPress }: TypeCardProps) {
  const { link } = useColors();
  return (
    <View style={styles.place}>
      <KWBTouchableOpacity
        define="outline"
        accessibilityRole="button"
        accessibilityLabel={title}
        disabled={isLoading || percent === undefined}
        style={styles.card}
        onPress={onPress}
      >
        <KWBText as="heading" style={styles.title}>
          {title}
        </KWBText>
        {isLoading ? (
          <ActivityIndicator size="small" color={link} style={styles.spinner} />
        ) : (
          <View style={styles.figures}>
            <KWBText define="text" style={styles.score}>
              {percent === undefined ? UNKNOWN : percentText(percent)}
            </KWBText>
            {movement && <Change {...movement} isGood={!movement.isUp} />}
          </View>
        )}
      </KWBTouchableOpacity>
      {/* Beside the card's own button, not inside it. */}
      <View style={styles.help}>
        <Help text={description} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flexBasis: '45%', flexGrow: 1 },
  card: { ...appStyles.outline, flexGrow: 1, padding: 10, gap: 8, justifyContent: 'space-between' },
  title: { marginRight: 24 },
  help: { position: 'absolute', top: 10, right: 10 },
  /** As high as a figure, so that nothing moves when it comes. */
  spinner: { alignSelf: 'flex-start', height: 24 },
  figures: { ...appStyles.wrap, alignItems: 'baseline', columnGap: 8 },
  score: { fontFamily: fonts.bold, fontSize: metrics.largeText, lineHeight: 24 },
});
