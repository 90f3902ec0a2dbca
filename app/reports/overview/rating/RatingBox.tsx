/*
 * Shows a rating out of 5 in a box whose colours, face and wording follow from the grade of that
 * rating. The box holds its title and one of three contents: a spinner, the unknown sign or the
 * figures. The figures are a component of their own that is mounted only with a number, so they
 * need no case for a missing rating.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { UNKNOWN } from '@/core/numbers';
import { gradeOf } from '@/domain/reports';
import { KWBImage, KWBRating, KWBText } from '@/ui';
import { appStyles, colors, fonts, metrics, readableOn } from '@/ui/theme';
import { grades } from './grades';

interface RatingBoxProps {
  isLoading: boolean;
  /** Out of 5; nothing where it could not be read. */
  rating: number | undefined;
}

/**
 * Stands in for the two colours of a grade while there is none to show.
 */
const neutral = { line: colors.cinder, ground: colors.lightGray };

function Figures({ rating }: { rating: number }) {
  const { name, picture, line, ground } = grades[gradeOf(rating)];
  return (
    <>
      <View style={styles.row}>
        <KWBText style={styles.of}>
          <KWBText style={[styles.rating, { color: readableOn(ground, line, true) }]}>{rating}</KWBText> / 5
        </KWBText>
        <KWBRating isReadOnly showRating={false} size={22} value={rating} />
      </View>
      <View style={styles.row}>
        <KWBImage source={picture} style={styles.picture} />
        <KWBText style={[styles.grade, { color: readableOn(ground, line) }]}>{`Nhà xe xếp loại ${name}`}</KWBText>
      </View>
    </>
  );
}

/** The rating of a company, and the grade that it comes to. */
export function RatingBox({ isLoading, rating }: RatingBoxProps) {
  // Loading is asked first, so a rating still held from before does not colour the box around the
  // spinner. A rating of 0 is a number and gets a grade; only undefined is neutral.
  const { line, ground } = isLoading || rating === undefined ? neutral : grades[gradeOf(rating)];
  return (
    <View testID="rating" style={[styles.box, { borderColor: line, backgroundColor: ground }]}>
      <KWBText style={styles.title}>Tổng điểm đánh giá</KWBText>
      {isLoading && <ActivityIndicator color={colors.primaryColor} style={styles.spinner} />}
      {!isLoading && rating === undefined && <KWBText style={styles.rating}>{UNKNOWN}</KWBText>}
      {!isLoading && rating !== undefined && <Figures rating={rating} />}
    </View>
  );
}

/**
 * The least height keeps the box from collapsing while it holds just a title and a spinner.
 */
const styles = StyleSheet.create({
  box: { borderWidth: 1, borderRadius: 8, padding: 12, gap: 6, minHeight: 122 },
  title: { ...appStyles.heading, fontFamily: fonts.medium },
  spinner: { alignSelf: 'flex-start' },
  row: { ...appStyles.row, flexWrap: 'wrap', gap: 10 },
  of: appStyles.heading,
  rating: { fontFamily: fonts.bold, fontSize: metrics.megaLargeText, color: colors.primaryTextColor },
  grade: { ...appStyles.heading, flexShrink: 1 },
  picture: { width: 24, height: 24 },
});
