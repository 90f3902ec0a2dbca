/*
 * Shows one month in a sheet and hands the tapped day to the owner. The picked date stays with the
 * owner, while the month on view is the calendar's own state, so turning it reports nothing.
 * Chevrons and swipes both go through `turn`; the days and the today button both go through
 * `pick`, which hides the sheet and passes the date on.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import { Animated, PanResponder, Platform, StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { strings } from '@/core/texts';
import { addMonths, monthOf, type DateWindow } from '@/domain/dates';
import { KWBText, KWBView } from '../basics';
import { longestSheet, Sheet, useSheet, type SheetHandle, type SheetOptions } from '../sheets';
import { appStyles, metrics } from '../theme';
import { useStable } from '../useStable';
import { Chevron } from './Chevron';
import { Month, monthTitle, WEEK_HEIGHT, Weekdays } from './Month';
import { marksOf } from './monthMarks';
import { useOnOpen } from './useOnOpen';

interface KWBDateSinglePickerProps {
  ref?: Ref<SheetHandle>;
  value?: string;
  calendarProps?: DateWindow;
  title?: string;
  options?: SheetOptions;
  onPicked?: (date: string) => void;
}

/** A calendar of one month. Opened without a value it reports today at once. */
export function KWBDateSinglePicker(props: KWBDateSinglePickerProps) {
  const { ref, value = '', calendarProps, title, options, onPicked } = props;
  const sheet = useSheet();
  useImperativeHandle(ref, () => sheet, [sheet]);
  useOnOpen(sheet.isVisible, () => {
    if (!value) onPicked?.(DateUtil.getCurrent());
  });
  return (
    <Sheet sheet={sheet} title={title} options={options} height={longestSheet}>
      <Calendar value={value} window={calendarProps} onPick={(date) => sheet.hide(() => onPicked?.(date))} />
    </Sheet>
  );
}

interface CalendarProps {
  value: string;
  window?: DateWindow;
  onPick: (date: string) => void;
}

/**
 * A drag must go further than this to turn the month: 30 leaves it as it is, 41 turns it.
 */
const SWIPE = 40;
const SHIFT = metrics.widthScreen / 3;

function Calendar({ value, window, onPick }: CalendarProps) {
  const today = DateUtil.getCurrent();
  // Only the first render reads this: a later change of `value` does not bring its month into
  // view.
  const [month, setMonth] = useState(monthOf(value || today));
  const [shift] = useState(() => new Animated.Value(0));

  /** The next month comes in from the side to which one turned. */
  const turn = useStable((amount: number) => {
    // Counts from the month held in state, not from the one last drawn, so quick turns in a row
    // add up.
    setMonth((shown) => addMonths(shown, amount));
    // With a `SHIFT` of 130, the later month starts at 130, on the right, and the earlier one at
    // -130, on the left; both then slide to 0.
    shift.setValue(amount * SHIFT);
    Animated.timing(shift, { toValue: 0, duration: 180, useNativeDriver: Platform.OS !== 'web' }).start();
  });
  const [swipe] = useState(() =>
    PanResponder.create({
      // Taps must still reach the days, so a drag is taken over only once it has gone more than 8
      // sideways, and further sideways than up or down: dx 12 with dy 5 is a swipe, dx 12 with dy
      // 20 is not.
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dx) > 8 && Math.abs(dx) > Math.abs(dy),
      onPanResponderRelease: (_event, { dx }) => {
        if (Math.abs(dx) > SWIPE) turn(dx < 0 ? 1 : -1);
      },
    }),
  );

  const pick = useStable(onPick);
  return (
    <View style={styles.body}>
      <View style={appStyles.row}>
        <KWBText define="text" allowFontScaling={false} style={styles.title}>
          {monthTitle(month)}
        </KWBText>
        <Chevron direction="back" onPress={() => turn(-1)} />
        <KWBView define="stroke" style={[appStyles.stroke, { height: 40 }]} />
        <Chevron direction="forward" onPress={() => turn(1)} />
        <KWBText define="active" accessibilityRole="button" style={styles.today} onPress={() => pick(today)}>
          {strings('action_today')}
        </KWBText>
      </View>
      <Weekdays />
      <Animated.View {...swipe.panHandlers} style={[styles.month, { transform: [{ translateX: shift }] }]}>
        <Month month={month} {...marksOf(month, { fromDate: value, toDate: '' }, window, today)} onPick={pick} />
      </Animated.View>
    </View>
  );
}

/**
 * The month keeps room for six weeks, the most that a month can touch, so the height stays the
 * same from one to the next.
 */
const styles = StyleSheet.create({
  body: { flex: 1, paddingHorizontal: 10, overflow: 'hidden' },
  title: { ...appStyles.title, flex: 1, marginLeft: 8, ...(metrics.isNarrow && { fontSize: metrics.mediumText }) },
  today: { ...appStyles.text, paddingVertical: 10, paddingHorizontal: 10 },
  month: { height: 6 * WEEK_HEIGHT },
});
