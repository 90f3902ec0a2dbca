/*
 * Lists the three totals behind a score, each with its movement against the period before. While
 * loading, a spinner takes the place of figure and movement, but the rows stay, so the table keeps
 * its shape.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { UNKNOWN } from '@/core/numbers';
import type { PeriodScore } from '@/domain/quality';
import { Bold, KWBText, KWBView } from '@/ui';
import { Change } from '@/ui/charts/Change';
import { appStyles, useColors } from '@/ui/theme';
import { movementOf } from './movement';

/**
 * The names are fields of PeriodScore and are used to read both periods. isGoodUp tells which
 * direction is welcome: more bookings are good, more incidents or penalty points are not.
 */
const rows = [
  { name: 'totalBooking', title: 'Số lượt mua trong kỳ', isGoodUp: true },
  { name: 'totalIssue', title: 'Số sự cố trong kỳ', isGoodUp: false },
  { name: 'totalLevel', title: 'Tổng điểm phạt', isGoodUp: false },
] as const;

interface CountTableProps {
  isLoading: boolean;
  current: PeriodScore | undefined;
  past: PeriodScore | undefined;
}

/** What the score is worked out from, and how it has moved. */
export function CountTable({ isLoading, current, past }: CountTableProps) {
  const { link } = useColors();
  return (
    <KWBView define="outline" style={styles.table}>
      {rows.map(({ name, title, isGoodUp }, index) => {
        // Without current figures there is no movement, and the row shows UNKNOWN. The past may be
        // missing on its own. A movement is good when its direction equals isGoodUp: fewer
        // incidents give false === false, which is good.
        const movement = current && movementOf(current[name], past?.[name]);
        return (
          <View key={name}>
            {index > 0 && <KWBView define="separator" style={appStyles.separator} />}
            <View style={styles.row}>
              <KWBText as="heading" style={styles.title}>
                {title}
              </KWBText>
              {isLoading ? (
                <ActivityIndicator size="small" color={link} />
              ) : (
                <Bold as="heading">{current ? current[name] : UNKNOWN}</Bold>
              )}
              {!isLoading && movement && <Change {...movement} isGood={movement.isUp === isGoodUp} isLed />}
            </View>
          </View>
        );
      })}
    </KWBView>
  );
}

const styles = StyleSheet.create({
  table: appStyles.outline,
  row: { ...appStyles.row, minHeight: 44, paddingHorizontal: 12, gap: 8 },
  title: { flex: 1 },
});
