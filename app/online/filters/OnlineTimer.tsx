import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { DateUtil } from '@/core/dates';
import { answer } from '@/core/navigation';
import { strings } from '@/core/texts';
import { calendarProps } from '@/data/control';
import { extendRange, quickRanges, type DateRange } from '@/domain/dates';
import { ButtonFooter, KWBButton, KWBContainer, KWBView, MonthList } from '@/ui';
import { renderHeaderBackImage, useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, useColors } from '@/ui/theme';

const nothing: DateRange = { fromDate: '', toDate: '' };
const apply = (range: DateRange) => answer<'OnlineTimer'>(range);

/** One day or a range of days, by the calendar or by one touch. */
export default function OnlineTimer({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'OnlineTimer'>({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ headerLeft: renderHeaderBackImage }),
  });
  const { grey0 } = useColors();
  const [window] = useState(() => calendarProps());
  const [quick] = useState(() => quickRanges(DateUtil.getCurrent(), window));
  const [range, setRange] = useState<DateRange>({ ...nothing, ...defaultParam.timer });
  return (
    <KWBContainer>
      <MonthList
        range={range}
        window={window}
        onPick={(day) => setRange((before) => extendRange(before, day, window) ?? before)}
      />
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
      <ButtonFooter
        primary={{ title: strings('button_apply'), disabled: !range.fromDate, onPress: () => apply(range) }}
      />
    </KWBContainer>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  quick: { padding: 10, gap: 8 },
  button: { minHeight: 36, paddingVertical: 5 },
});
