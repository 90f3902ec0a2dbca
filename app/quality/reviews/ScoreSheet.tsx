/*
 * Lists the scores of one review in a sheet, one row per criterion, with the icon and title taken
 * from the shared marks. The caller owns the sheet's state and the review; the sheet itself can do
 * no more than hide.
 */
import { StyleSheet } from 'react-native';
import { strings } from '@/core/texts';
import { criteria, type Review } from '@/domain/quality';
import { Bold, KWBScrollView, KWBText, KWBView, type SheetState } from '@/ui';
import { Sheet } from '@/ui/sheets';
import { appStyles } from '@/ui/theme';
import { CloseLink } from '../incidents/CloseLink';
import { marks } from './criteria';
import { CriterionMark } from './CriterionMark';

/** The points that a passenger gave, one by one. */
export function ScoreSheet({ sheet, review }: { sheet: SheetState; review: Review | undefined }) {
  // The sheet is mounted before any card was pressed, so the review may be undefined; the rows are
  // then drawn without points. The close link in the header stands in for the sheet's own button.
  return (
    <Sheet
      sheet={sheet}
      title={strings('text_review_score')}
      hasCloseButton={false}
      headerRight={<CloseLink onPress={() => sheet.hide()} />}
    >
      <KWBScrollView autoFocus={false} contentContainerStyle={styles.body}>
        <KWBView define="search" style={styles.description}>
          <KWBText as="subtext">{strings('text_description_review_score')}</KWBText>
        </KWBView>
        <KWBView define="box" style={styles.list}>
          {criteria.map((name, index) => (
            <KWBView key={name} define="divider" style={[styles.row, index > 0 && styles.line]}>
              <CriterionMark name={name} size={22} isMarked />
              <KWBText as="heading" style={styles.title}>
                {strings(marks[name].title)}
              </KWBText>
              <Bold as="heading">{review?.scores[name]}</Bold>
            </KWBView>
          ))}
        </KWBView>
      </KWBScrollView>
    </Sheet>
  );
}

/**
 * The list draws its outer border itself. Rows add a line on top from the second on, as the first
 * would double that border.
 */
const styles = StyleSheet.create({
  body: { padding: 15, paddingTop: 5, gap: 15 },
  description: { padding: 12, borderRadius: 8 },
  list: { borderWidth: 1, borderRadius: 8 },
  row: { ...appStyles.row, gap: 12, minHeight: 48, paddingHorizontal: 12 },
  line: { borderTopWidth: StyleSheet.hairlineWidth },
  title: { flex: 1 },
});
