/*
 * Splits a time into an hour wheel and a minute wheel and joins it again at each turn. A turned
 * wheel reports its new entry together with the part the other one has in `shown`, and each report
 * passes through `within` with `min` and `max`. The time itself stays with the owner.
 */
import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { TimeUtil } from '@/core/dates';
import { within } from '@/domain/dates';
import { digits, useWheelSheet, WheelSheet, type WheelSheetHandle } from './WheelSheet';
import { useOnOpen } from './useOnOpen';

interface KWBTimePickerProps {
  ref?: Ref<WheelSheetHandle>;
  /** "HH:mm" */
  value?: string;
  min?: string;
  max?: string;
  onPicked?: (time: string) => void;
  style?: StyleProp<ViewStyle>;
}

const hours = digits(0, 23);
const minutes = digits(0, 59);

/** Opened without a value it reports the current time at once. */
export function KWBTimePicker({ ref, value = '', min, max, onPicked, style }: KWBTimePickerProps) {
  const wheels = useWheelSheet(ref);
  const report = (time: string) => onPicked?.(within(time, min, max));
  // While `value` is empty this is read from the clock at each render; the report on opening lets
  // the owner fix it.
  const shown = value || within(TimeUtil.getCurrent(), min, max);
  useOnOpen(wheels.sheet.isVisible, () => {
    if (!value) report(shown);
  });

  const [hour = '00', minute = '00'] = shown.split(':');
  return (
    <WheelSheet
      {...wheels}
      separator=":"
      style={style}
      columns={[
        { label: 'HH', items: hours, value: hour, onTurn: (item) => report(`${item}:${minute}`) },
        {
          label: 'mm',
          items: minutes,
          value: minute,
          // The hour comes from the owner's text and may have one digit: with "7:30", turning the
          // minutes to 45 reports "07:45".
          onTurn: (item) => report(`${hour.padStart(2, '0')}:${item}`),
        },
      ]}
    />
  );
}
