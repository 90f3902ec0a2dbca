/*
 * Draws a month as rows of seven equal cells and turns a press on an open day into its date. The
 * marks arrive as day numbers within this month, so each cell finds its look by comparing numbers.
 * Being plain numbers, they also let `memo` skip a month whose marks, name and `onPick` are
 * unchanged. The styles are built once per colour scheme and shared by all days.
 */
import { memo } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { calendarNames, DateUtil } from '@/core/dates';
import { dayOf, daysBefore, daysIn, weeksIn } from '@/domain/dates';
import { KWBText } from '../basics';
import { fonts, helpers, metrics, useScheme } from '../theme';
import type { MonthMarks } from './monthMarks';

/**
 * The month list computes its scroll positions from this height, so a drawn week must be exactly
 * this high.
 */
export const WEEK_HEIGHT = 44;
const DISC = 40;
/**
 * The names start with Sunday; moving it to the end gives the order in which the cells are
 * counted.
 */
const [sunday, ...workdays] = calendarNames.shortDays;
const weekdays = [...workdays, sunday];

/** "Tháng 01/2024" */
export const monthTitle = (month: string) =>
  `${calendarNames.months[Number(month.slice(5, 7)) - 1]} ${month.slice(0, 4)}`.replace(' / ', '/');

/**
 * Hidden from screen readers, since each day is labelled with its full date.
 */
export const Weekdays = () => (
  <View style={styles.week} aria-hidden>
    {weekdays.map((name) => (
      <KWBText key={name} define="text" numberOfLines={1} style={styles.weekday}>
        {name}
      </KWBText>
    ))}
  </View>
);

interface MonthProps extends MonthMarks {
  month: string;
  onPick: (date: string) => void;
}

/** The days of one month, in weeks from Monday on. An unmarked day is a single text, as many of them are drawn. */
export const Month = memo(function Month({ month, first, last, start, end, today, onPick }: MonthProps) {
  const look = useLook();
  const before = daysBefore(month);
  const count = daysIn(month);

  // `day` may lie outside the month. With two days before the first, the cells of week 0 get -1,
  // 0, 1 and so on up to 5.
  const drawDay = (day: number) => {
    // The blank cell keeps its share of the width, so the days below and beside it stay under
    // their weekday.
    if (day < 1 || day > count) return <View key={day} style={styles.cell} />;
    const date = dayOf(month, day);
    // Both limits count as open. A closed day is drawn but takes no press.
    const isOpen = first <= day && day <= last;
    const isChosen = start !== undefined && end !== undefined && start <= day && day <= end;
    const isEnd = isChosen && (day === start || day === end);
    // The first match decides the look: an end comes before a closed day, and a closed day before
    // today.
    const number = (
      <Text
        key={day}
        allowFontScaling={false}
        suppressHighlighting
        accessibilityRole="button"
        accessibilityLabel={DateUtil.convertLocal(date)}
        aria-disabled={!isOpen}
        aria-selected={isChosen}
        disabled={!isOpen}
        style={isEnd ? look.end : !isOpen ? look.closed : day === today ? look.today : look.day}
        onPress={isOpen ? () => onPick(date) : undefined}
      >
        {day}
      </Text>
    );
    // A chosen day needs layers, drawn in the order band, disc, number, so that the number stays
    // on top. If start and end are the same day, there is a disc but no band.
    if (!isChosen) return number;
    return (
      <View key={day} style={styles.cell}>
        {start < end && <View style={[look.band, bandOf(day, start, end)]} />}
        {isEnd && <View style={look.disc} />}
        {number}
      </View>
    );
  };

  return Array.from({ length: weeksIn(month) }, (_, week) => (
    <View key={week} style={styles.week}>
      {weekdays.map((_name, weekday) => drawDay(week * 7 + weekday - before + 1))}
    </View>
  ));
});

/** The band runs from the middle of the first day to the middle of the last one. */
function bandOf(day: number, start: number, end: number): ViewStyle | undefined {
  // Overrides the `left: 0` of the band. Days between the ends override nothing, so their bands
  // span the full cell and join up.
  if (day === start) return { left: '50%' };
  return day === end ? { right: '50%' } : undefined;
}

const styles = StyleSheet.create({
  week: { flexDirection: 'row' },
  weekday: {
    flex: 1,
    textAlign: 'center',
    fontSize: metrics.smallText,
    fontFamily: fonts.regular,
    paddingVertical: 4,
  },
  cell: { flex: 1, height: WEEK_HEIGHT, alignItems: 'stretch', justifyContent: 'center' },
});

function lookOf(scheme: 'light' | 'dark') {
  const calendar = helpers('calendar', scheme);
  const number = {
    flex: 1,
    height: WEEK_HEIGHT,
    lineHeight: WEEK_HEIGHT,
    textAlign: 'center',
    fontSize: metrics.normalText,
    fontFamily: fonts.bold,
  } as const;
  // (44 - 40) / 2 leaves 2 above and below the disc, and the band gets the same height and place.
  const centred = { position: 'absolute', top: (WEEK_HEIGHT - DISC) / 2, height: DISC } as const;
  return StyleSheet.create({
    day: { ...number, color: calendar.dayTextColor },
    today: { ...number, color: calendar.todayTextColor },
    closed: { ...number, color: calendar.textDisabledColor },
    end: { ...number, color: calendar.selectedDayTextColor },
    band: { ...centred, left: 0, right: 0, backgroundColor: helpers('elements', scheme).colors.hide },
    disc: {
      ...centred,
      alignSelf: 'center',
      width: DISC,
      borderRadius: DISC / 2,
      backgroundColor: calendar.selectedDayBackgroundColor,
    },
  });
}

/**
 * Both schemes are prepared when the module loads, so a change of scheme only picks the other set.
 */
const looks = { light: lookOf('light'), dark: lookOf('dark') };
const useLook = () => looks[useScheme()];
