/*
 * Lists the months between the window's limits and lets a pressed day go up to the owner. The
 * height of each month is computed from its number of weeks, not measured, which is what lets the
 * list open far down at the chosen month. The range stays with the owner; each drawn month gets
 * its part of it through `marksOf`.
 */
import { useMemo, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { monthOf, monthsBetween, weeksOf, type DateRange, type DateWindow } from '@/domain/dates';
import { KWBText } from '../basics';
import { appStyles } from '../theme';
import { useStable } from '../useStable';
import { Month, monthTitle, WEEK_HEIGHT, Weekdays } from './Month';
import { marksOf } from './monthMarks';

interface MonthListProps {
  range: DateRange;
  window?: DateWindow;
  onPick: (date: string) => void;
}

const FIRST = '1900-01';
const LAST = '2100-12';
/**
 * Used for the computed places and for the title's style alike; the two must agree or the list
 * lands beside the month.
 */
const TITLE_HEIGHT = 48;

/** Where each month begins in the list, and where the last one ends. */
function placesOf(months: readonly string[]): number[] {
  // Holds one entry more than there are months. Five weeks, then six, give 0, 268 (48 + 5 * 44)
  // and 580 (268 + 48 + 6 * 44).
  const places = [0];
  let end = 0;
  for (const weeks of weeksOf(months)) {
    end += TITLE_HEIGHT + weeks * WEEK_HEIGHT;
    places.push(end);
  }
  return places;
}

/** All months one below the other, open at the chosen one. Only those in sight are drawn. */
export function MonthList({ range, window, onPick }: MonthListProps) {
  const [today] = useState(DateUtil.getCurrent);
  const first = window?.minDate ? monthOf(window.minDate) : FIRST;
  const last = window?.maxDate ? monthOf(window.maxDate) : LAST;
  // Depends on the two texts, so a new window object with the same months does not rebuild the
  // list.
  const months = useMemo(() => monthsBetween(first, last), [first, last]);
  const places = useMemo(() => placesOf(months), [months]);
  // Worked out once: later picks do not move the list. A month after the last opens the last one;
  // one before the first is not found, and -1 becomes 0. Comparing texts works because the year
  // stands before the month.
  const [opened] = useState(() => {
    const wanted = monthOf(range.fromDate || today);
    return Math.max(0, wanted > last ? months.length - 1 : months.indexOf(wanted));
  });
  // `Month` is memoised, and a new function at each render of the owner would draw all mounted
  // months again.
  const pick = useStable(onPick);

  return (
    <View style={styles.list}>
      <Weekdays />
      <FlatList
        data={months}
        extraData={range}
        keyExtractor={(month) => month}
        initialScrollIndex={opened}
        initialNumToRender={2}
        maxToRenderPerBatch={2}
        windowSize={5}
        showsVerticalScrollIndicator={false}
        getItemLayout={(_data, index) => {
          const offset = places[index] ?? 0;
          // A month's length is the distance to the next place; past the end it is 0.
          return { index, offset, length: (places[index + 1] ?? offset) - offset };
        }}
        renderItem={({ item }) => (
          <View>
            <KWBText define="text" allowFontScaling={false} style={styles.title}>
              {monthTitle(item)}
            </KWBText>
            <Month month={item} {...marksOf(item, range, window, today)} onPick={pick} />
          </View>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, paddingHorizontal: 10 },
  title: { ...appStyles.title, height: TITLE_HEIGHT, lineHeight: TITLE_HEIGHT, marginLeft: 8 },
});
