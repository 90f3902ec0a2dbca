/*
 * Lets one pick a range of days in a sheet, while the range itself stays with the owner: each tap
 * is worked out from `value` by `extendRange` and reported through `onPicked`. The owner must hand
 * the reported start back as `value`, or the next tap has nothing to extend.
 */
import { useImperativeHandle, type Ref } from 'react';
import { DateUtil } from '@/core/dates';
import { extendRange, type DateRange, type DateWindow } from '@/domain/dates';
import { longestSheet, Sheet, useSheet, type SheetHandle, type SheetOptions } from '../sheets';
import { MonthList } from './MonthList';
import { useOnOpen } from './useOnOpen';

interface KWBDateMultiplePickerProps {
  ref?: Ref<SheetHandle>;
  value?: DateRange;
  calendarProps?: DateWindow;
  title?: string;
  options?: SheetOptions;
  onPicked?: (range: DateRange) => void;
}

const nothing: DateRange = { fromDate: '', toDate: '' };

/** For a range of days: the first tap sets its start and leaves the sheet open, the second one ends it. */
export function KWBDateMultiplePicker(props: KWBDateMultiplePickerProps) {
  const { ref, value = nothing, calendarProps, title, options, onPicked } = props;
  const sheet = useSheet();
  useImperativeHandle(ref, () => sheet, [sheet]);
  useOnOpen(sheet.isVisible, () => {
    const today = DateUtil.getCurrent();
    if (!value.fromDate) onPicked?.({ fromDate: today, toDate: today });
  });

  function pick(day: string) {
    // No range means that the tap is dropped. One without `toDate` is reported with the sheet
    // still open; one with it goes through `hide`.
    const range = extendRange(value, day, calendarProps);
    if (range?.toDate) sheet.hide(() => onPicked?.(range));
    else if (range) onPicked?.(range);
  }
  return (
    <Sheet sheet={sheet} title={title} options={options} height={longestSheet}>
      <MonthList range={value} window={calendarProps} onPick={pick} />
    </Sheet>
  );
}
