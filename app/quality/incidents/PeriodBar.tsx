import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DateUtil } from '@/core/dates';
import { ask } from '@/core/navigation';
import { Clock } from '@/data/stores';
import { getNextPeriod, getPeriod, getPreviousPeriod, periodName } from '@/domain/dates';
import { Chevron, KWBText, KWBTouchableOpacity, KWBView } from '@/ui';
import { appStyles, fonts } from '@/ui/theme';

interface PeriodBarProps {
  /** Any day of the half month that is shown. */
  date: string;
  /** Takes the first day of another one. */
  onChange: (date: string) => void;
}

/** The half month that is shown, between the ways to the one before and the one after. There is none after today's. */
export const PeriodBar = observer(function PeriodBar({ date, onChange }: PeriodBarProps) {
  const { fromDate, toDate } = getPeriod(date);
  const before = getPreviousPeriod(date).fromDate;
  const after = getNextPeriod(date).fromDate;
  const choose = async () => {
    const period = await ask('PeriodPicker', { period: { fromDate, toDate } });
    if (period) onChange(period.fromDate);
  };
  return (
    <KWBView style={styles.bar}>
      <Chevron direction="back" label={periodName(before)} onPress={() => onChange(before)} />
      <KWBTouchableOpacity accessibilityRole="button" style={styles.title} onPress={() => void choose()}>
        <KWBText define="text" allowFontScaling={false} style={styles.name}>
          {periodName(date)}
        </KWBText>
        <KWBText as="blockquote" allowFontScaling={false}>
          {`(${DateUtil.convertLocal(fromDate)} - ${DateUtil.convertLocal(toDate)})`}
        </KWBText>
      </KWBTouchableOpacity>
      <Chevron
        direction="forward"
        label={periodName(after)}
        disabled={Clock.today <= toDate}
        onPress={() => onChange(after)}
      />
    </KWBView>
  );
});

const styles = StyleSheet.create({
  bar: { ...appStyles.row, minHeight: 44 },
  /** Where both have no room side by side, the days stand below the name. */
  title: { ...appStyles.wrap, flex: 1, minHeight: 44, alignContent: 'center', justifyContent: 'center', columnGap: 4 },
  name: { ...appStyles.heading, fontFamily: fonts.bold },
});
