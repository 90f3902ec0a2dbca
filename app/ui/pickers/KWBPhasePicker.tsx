/*
 * Shows a range of days whose ends can be shifted one day at a time, next to a calendar sheet for
 * choosing freely. No range is kept here: arrows and calendar both report through `onPicked`, and
 * the display follows once the owner passes a new `value`. The second end is drawn only when it is
 * set and differs from the first, so a single day appears once and its arrows move `fromDate`.
 */
import { useRef } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { DateUtil } from '@/core/dates';
import { strings } from '@/core/texts';
import { isNextDate, isPreviousDate, stepRange, type DateRange, type DateWindow } from '@/domain/dates';
import { KWBIcon, KWBText, KWBTouchableOpacity, KWBView, useLargeTexts } from '../basics';
import { useFrame } from '../overlay';
import type { SheetHandle, SheetOptions } from '../sheets';
import { appStyles } from '../theme';
import { Chevron } from './Chevron';
import { KWBDateMultiplePicker } from './KWBDateMultiplePicker';

interface KWBPhasePickerProps {
  value: DateRange;
  calendarProps?: DateWindow;
  title?: string;
  options?: SheetOptions;
  onPicked?: (range: DateRange) => void;
  style?: StyleProp<ViewStyle>;
}

/** From this width on, two dates and four arrows fit into a row. */
const ROOM = 365;

/** A range of days: its ends move day by day, and a press elsewhere opens the calendar. */
export function KWBPhasePicker({ value, calendarProps, title, options, onPicked, style }: KWBPhasePickerProps) {
  const sheet = useRef<SheetHandle>(null);
  const { fromDate, toDate } = value;
  const isLarge = useLargeTexts();
  // Large texts stack the ends even in a wide frame. With usual texts, a width of 365 gives a row
  // and 364 puts one end below the other.
  const isRow = useFrame().width >= ROOM && !isLarge;

  // Called as a plain function, not rendered as a component: a component defined in here would be
  // a new type at each render and remount its arrows.
  const drawEnd = (end: keyof DateRange) => {
    const date = value[end];
    // An end without a date gets no arrows, so neither the window checks nor `step` have to deal
    // with an empty day.
    const hasDate = Boolean(date);
    // `days` is -1 or 1. When `stepRange` yields no range, the owner hears nothing and the shown
    // dates stay.
    const step = (days: number) => {
      const range = stepRange(value, end, days);
      if (range) onPicked?.(range);
    };
    return (
      <View style={[appStyles.row, isRow && { flex: 1 }]}>
        <KWBText as="text" numberOfLines={1} style={{ flex: 1, marginLeft: 8 }}>
          {DateUtil.convertLocal(date)}
        </KWBText>
        {hasDate && isPreviousDate(date, calendarProps) && (
          <Chevron width={26} direction="back" onPress={() => step(-1)} />
        )}
        {hasDate && isNextDate(date, calendarProps) && (
          <Chevron width={26} direction="forward" onPress={() => step(1)} />
        )}
      </View>
    );
  };

  // Shared by the frame and the icon. The frame is not accessible, as it would otherwise swallow
  // the arrows inside it for a screen reader, so the labelled icon is the way to the calendar
  // there.
  const open = () => sheet.current?.show();
  return (
    <>
      <KWBTouchableOpacity
        define="outline"
        accessible={false}
        focusable={false}
        style={[appStyles.row, appStyles.outline, { padding: 8 }, style]}
        onPress={open}
      >
        <KWBIcon
          name="calendar-outline"
          size={20}
          accessibilityLabel={title || strings('text_select_date')}
          onPress={open}
        />
        <View style={[{ flex: 1 }, isRow && appStyles.row]}>
          {drawEnd('fromDate')}
          {Boolean(toDate) && toDate !== fromDate && (
            <>
              {isRow && <KWBView define="stroke" style={[appStyles.stroke, { alignSelf: 'stretch', marginLeft: 8 }]} />}
              {drawEnd('toDate')}
            </>
          )}
        </View>
      </KWBTouchableOpacity>
      <KWBDateMultiplePicker
        ref={sheet}
        value={value}
        calendarProps={calendarProps}
        title={title}
        options={options}
        onPicked={onPicked}
      />
    </>
  );
}
