import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { DateUtil } from '@/core/dates';
import { strings } from '@/core/texts';
import { within, withPart, type DatePart } from '@/domain/dates';
import { digits, useWheelSheet, WheelSheet, type WheelSheetHandle } from './WheelSheet';

interface KWBDatePickerProps {
  ref?: Ref<WheelSheetHandle>;
  value?: string;
  min?: string;
  max?: string;
  onPicked?: (date: string) => void;
  style?: StyleProp<ViewStyle>;
}

const days = digits(1, 31);
const months = digits(1, 12);
const years = digits(1900, 2100);

/**
 * For a date far from today, such as a birthday. Without a value it shows today, and reports nothing until a wheel is
 * turned or "done" takes what is shown.
 */
export function KWBDatePicker({ ref, value, min, max, onPicked, style }: KWBDatePickerProps) {
  const wheels = useWheelSheet(ref);
  const shown = value || within(DateUtil.getCurrent(), min, max);
  const [year, month, day] = shown.split('-');
  const turn = (part: DatePart) => (item: string) => onPicked?.(within(withPart(shown, part, item), min, max));
  return (
    <WheelSheet
      {...wheels}
      separator="/"
      onDone={() => onPicked?.(shown)}
      style={style}
      columns={[
        { label: strings('text_date'), items: days, value: day, onTurn: turn('day') },
        { label: strings('text_month'), items: months, value: month, onTurn: turn('month') },
        { label: strings('text_year'), items: years, value: year, onTurn: turn('year') },
      ]}
    />
  );
}
