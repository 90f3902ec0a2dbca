import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { UNKNOWN } from '@/core/numbers';
import { KWBIcon, KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles, fonts, metrics, readableOn, useColors } from '@/ui/theme';

interface TileProps {
  title: string;
  /** Missing if it could not be read. */
  value: number | undefined;
  color: string;
  isLoading?: boolean;
  /** Beside the value */
  badge?: ReactNode;
  onPress: () => void;
}

/** A number that leads to what it counts. */
export function Tile({ title, value, color, isLoading, badge, onPress }: TileProps) {
  const { grey1, link, background } = useColors();
  return (
    <KWBTouchableOpacity accessibilityRole="button" define="outline" style={styles.tile} onPress={onPress}>
      <View style={styles.head}>
        <KWBText as="heading" style={styles.title}>
          {title}
        </KWBText>
        <KWBIcon name="chevron-forward" size={16} color={grey1} />
      </View>
      <View style={styles.foot}>
        {isLoading ? (
          <ActivityIndicator size="small" color={link} />
        ) : (
          <KWBText style={[styles.value, { color: value === undefined ? grey1 : readableOn(background, color, true) }]}>
            {value ?? UNKNOWN}
          </KWBText>
        )}
        {badge}
      </View>
    </KWBTouchableOpacity>
  );
}

/** Two side by side. */
export const Tiles = ({ children }: { children: ReactNode }) => <View style={styles.tiles}>{children}</View>;

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  tile: { ...appStyles.outline, flexGrow: 1, flexBasis: '45%', padding: 10, gap: 4 },
  /** Two lines, so that the numbers of a row stand side by side whatever their titles and badges. */
  head: { ...appStyles.row, alignItems: 'flex-start', gap: 4, minHeight: 36 },
  title: { flex: 1 },
  foot: { ...appStyles.row, flexWrap: 'wrap', justifyContent: 'space-between', minHeight: 36, gap: 4 },
  value: { fontFamily: fonts.bold, fontSize: metrics.megaLargeText },
});
