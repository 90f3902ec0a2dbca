/*
 * Shows ratings per category as tiles with a title, the number and a bar. Ratings are out of 5 and
 * the bar takes a share, so 4.5 fills 0.9 of it. The index serves as key, which suits tiles
 * without state of their own.
 */
import { StyleSheet, View } from 'react-native';
import type { Category } from '@/domain/reports';
import { KWBText } from '@/ui';
import { appStyles, colors, fonts } from '@/ui/theme';
import { Meter } from './Meter';

/** What passengers think of single things, two side by side. */
export const Categories = ({ categories }: { categories: readonly Category[] }) => (
  <View style={styles.tiles}>
    {categories.map(({ title, rating }, index) => (
      <View key={index} style={styles.tile}>
        <View style={styles.head}>
          <KWBText as="subtext" style={styles.title}>
            {title}
          </KWBText>
          <KWBText as="heading" style={styles.rating}>
            {rating}
          </KWBText>
        </View>
        <Meter share={rating / 5} color={colors.grass} />
      </View>
    ))}
  </View>
);

/**
 * Two tiles of 42% leave 16% for the gap and then grow to fill the row; a third would need 126%
 * and wraps.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20, rowGap: 12 },
  tile: { flexBasis: '42%', flexGrow: 1, justifyContent: 'flex-end', gap: 6 },
  head: { ...appStyles.row, alignItems: 'flex-end', gap: 6 },
  title: { flex: 1 },
  rating: { fontFamily: fonts.bold },
});
