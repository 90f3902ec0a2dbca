/*
 * Shows how the reviews spread over the stars, as a ring with the total in its middle and as a
 * table with counts and percentages. Both use the counts of one profile, matched by position with
 * the list of stars and with their colours, so these three must keep the same order. The ring
 * needs at least one review. The table has three forms: unknown signs without counts, its header
 * alone when all counts are 0, and otherwise the figures.
 */
import { StyleSheet, View } from 'react-native';
import { UNKNOWN } from '@/core/numbers';
import { sharesOf, stars } from '@/domain/reports';
import { KWBIcon, KWBPieChart, KWBText, KWBView } from '@/ui';
import { Card, Kept } from '@/ui/figures';
import { appStyles, colors, fonts, metrics, useColors } from '@/ui/theme';
import { starColors } from './grades';
import { useProfile } from './useProfile';

/**
 * Used for the chart and for the box around it; the total is centred in that box and would leave
 * the middle of the ring if the two differed.
 */
const RING = 120;

/**
 * Expects a total above 0 that is the sum of the counts; the caller checks this before it draws
 * the ring.
 */
function Ring({ counts, total }: { counts: readonly number[]; total: number }) {
  const { background } = useColors();
  return (
    <View style={styles.ring}>
      <KWBPieChart widthAndHeight={RING} series={counts} sliceColor={starColors} coverRadius={0.7} edge={background} />
      <View style={styles.middle}>
        <KWBText as="title" allowFontScaling={false} style={styles.total}>
          {total}
        </KWBText>
        <KWBText as="blockquote" allowFontScaling={false}>
          Đánh giá
        </KWBText>
      </View>
    </View>
  );
}

/** As long as nothing could be read, the numbers are missing, not 0. */
function Table({ counts }: { counts: readonly number[] | undefined }) {
  // The empty list only stands in where counts are missing; its shares are not shown, because each
  // cell then takes the unknown sign.
  const shares = sharesOf(counts ?? []);
  return (
    <View style={styles.table}>
      <KWBView define="divider" style={[styles.row, appStyles.divider]}>
        {['Số sao', 'Đánh giá', 'Tỉ lệ'].map((title) => (
          <KWBText key={title} as="blockquote" style={styles.cell}>
            {title}
          </KWBText>
        ))}
      </KWBView>
      {(!counts || counts.some(Boolean)) &&
        stars.map((star, index) => (
          <View key={star} style={styles.row}>
            <View style={[styles.cell, styles.star]}>
              <View style={[styles.dot, { backgroundColor: starColors[index] }]} />
              <KWBText as="heading">{star}</KWBText>
              <KWBIcon name="star" size={14} color={colors.orange} />
            </View>
            <KWBText as="heading" style={styles.cell}>
              {counts ? counts[index] : UNKNOWN}
            </KWBText>
            <KWBText as="heading" style={styles.cell}>
              {counts ? `${shares[index]}%` : UNKNOWN}
            </KWBText>
          </View>
        ))}
    </View>
  );
}

/** How many reviews gave how many stars, as parts of all. */
export function Statistic() {
  // While the first read runs there is neither a profile nor a table. Once it has ended without a
  // profile, the table is drawn all the same, with unknown signs.
  const { isLoading, profile } = useProfile();
  const counts = profile?.counts;
  // Missing counts and counts of nothing but 0 both give 0 here and hide the ring. The table gets
  // the counts themselves, since it must tell the two cases apart.
  const total = counts?.reduce((sum, count) => sum + count, 0) ?? 0;
  return (
    <Card title="Thống kê đánh giá">
      <Kept isLoading={isLoading} lines={6}>
        {(profile ?? !isLoading) && (
          <View style={styles.content}>
            {counts && total > 0 && <Ring counts={counts} total={total} />}
            <Table counts={counts} />
          </View>
        )}
      </Kept>
    </Card>
  );
}

/**
 * The ring and the table share a line while there is room for both; otherwise the table wraps
 * below the ring and grows to the full width.
 */
const styles = StyleSheet.create({
  content: { ...appStyles.row, flexWrap: 'wrap', justifyContent: 'center', gap: 16 },
  ring: { width: RING, height: RING },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  total: { fontFamily: fonts.bold, fontSize: metrics.xLargeText },
  table: { flexGrow: 1, flexBasis: 170 },
  row: { ...appStyles.row, gap: 6, minHeight: 32 },
  cell: { flex: 1 },
  star: { ...appStyles.row, gap: 5 },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
