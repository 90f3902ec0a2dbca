import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { DateUtil } from '@/core/dates';
import { answer } from '@/core/navigation';
import { strings } from '@/core/texts';
import { calendarProps } from '@/data/control';
import { quickRanges, type DateRange } from '@/domain/dates';
import { KWBButton, KWBView, RangePage } from '@/ui';
import { renderHeaderBackImage, useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, useColors } from '@/ui/theme';

const apply = (range: DateRange) => answer<'OnlineTimer'>(range);

/** The ranges that are asked for most, by one touch. */
function QuickRanges({ range }: { range: DateRange }) {
  const { grey0 } = useColors();
  const [quick] = useState(() => quickRanges(DateUtil.getCurrent(), calendarProps()));
  return (
    <>
      <KWBView define="divider" style={appStyles.divider} />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.row}
        contentContainerStyle={styles.quick}
      >
        {quick.map(({ title, fromDate, toDate }) => {
          const isChosen = fromDate === range.fromDate && toDate === range.toDate;
          return (
            <KWBButton
              key={title}
              type={isChosen ? undefined : 'outline'}
              title={strings(title)}
              titleStyle={isChosen ? undefined : { color: grey0 }}
              buttonStyle={[styles.button, !isChosen && { borderColor: grey0 }]}
              onPress={() => apply({ fromDate, toDate })}
            />
          );
        })}
      </ScrollView>
    </>
  );
}

/** One day or a range of days, by the calendar or by one touch. */
export default function OnlineTimer({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'OnlineTimer'>({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ headerLeft: renderHeaderBackImage }),
  });
  return (
    <RangePage range={defaultParam.timer} onApply={apply}>
      {(range) => <QuickRanges range={range} />}
    </RangePage>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  quick: { padding: 10, gap: 8 },
  button: { minHeight: 36, paddingVertical: 5 },
});
