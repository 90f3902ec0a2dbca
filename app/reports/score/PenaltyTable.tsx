import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { toPercent } from '@/core/numbers';
import { dotted, getPeriod } from '@/domain/dates';
import { daysLeft, penaltyNames, penaltyOf, type PeriodScore } from '@/domain/quality';
import { Bold, KWBText, KWBView } from '@/ui';
import { appStyles } from '@/ui/theme';

/** What a half month costs the company in the one after it, if anything. */
export const penaltyAfter = (past: PeriodScore | undefined) =>
  past && past.totalLevel > 0 ? penaltyOf(toPercent(past.total_penalty_score)) : undefined;

export interface PenaltyTableProps {
  penalty: keyof typeof penaltyNames;
  /** A day of the half month in which it holds */
  date: string;
}

/** A penalty, and how long it still holds. */
export function PenaltyTable({ penalty, date }: PenaltyTableProps) {
  const { fromDate, toDate } = getPeriod(date);
  return (
    <KWBView define="outline" style={styles.table}>
      <KWBView define="search" style={styles.row}>
        <KWBText as="subtext" style={styles.cell}>
          Mức phạt
        </KWBText>
        <KWBText as="subtext" style={styles.cell}>
          Trạng thái
        </KWBText>
      </KWBView>
      <View style={styles.row}>
        <KWBText as="heading" style={styles.cell}>
          {penaltyNames[penalty]}
        </KWBText>
        <View style={styles.cell}>
          <Bold as="heading">{`Còn ${daysLeft(DateUtil.getCurrent(), toDate)} ngày`}</Bold>
          <KWBText as="blockquote">{`${dotted(fromDate)} - ${dotted(toDate)}`}</KWBText>
        </View>
      </View>
    </KWBView>
  );
}

const styles = StyleSheet.create({
  table: { ...appStyles.outline, overflow: 'hidden' },
  row: { flexDirection: 'row', padding: 10, gap: 10 },
  cell: { flex: 1 },
});
