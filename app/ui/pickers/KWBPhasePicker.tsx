import { useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { DateUtil } from '@/core/dates';
import { strings } from '@/core/texts';
import { isNextDate, isPreviousDate, stepRange, type DateRange, type DateWindow } from '@/domain/dates';
import { KWBIcon, KWBText, KWBTouchableOpacity, KWBView } from '../basics';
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

/** A range of days: its ends move day by day, and a press elsewhere opens the calendar. */
export function KWBPhasePicker({ value, calendarProps, title, options, onPicked, style }: KWBPhasePickerProps) {
  const sheet = useRef<SheetHandle>(null);
  const { fromDate, toDate } = value;

  const drawEnd = (end: keyof DateRange) => {
    const date = value[end];
    const hasDate = Boolean(date);
    const step = (days: number) => {
      const range = stepRange(value, end, days);
      if (range) onPicked?.(range);
    };
    return (
      <>
        {/* Two dates and four arrows just fit: a larger text would lose the year. */}
        <KWBText as="text" allowFontScaling={false} numberOfLines={1} style={{ flex: 1, marginLeft: 8 }}>
          {DateUtil.convertLocal(date)}
        </KWBText>
        {hasDate && isPreviousDate(date, calendarProps) && (
          <Chevron width={26} direction="back" onPress={() => step(-1)} />
        )}
        {hasDate && isNextDate(date, calendarProps) && (
          <Chevron width={26} direction="forward" onPress={() => step(1)} />
        )}
      </>
    );
  };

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
        {drawEnd('fromDate')}
        {Boolean(toDate) && toDate !== fromDate && (
          <>
            <KWBView define="stroke" style={[appStyles.stroke, { alignSelf: 'stretch', marginLeft: 8 }]} />
            {drawEnd('toDate')}
          </>
        )}
      </KWBTouchableOpacity>
      <KWBDateMultiplePicker ref={sheet} {...{ value, calendarProps, title, options, onPicked }} />
    </>
  );
}
