import { observer } from 'mobx-react-lite';
import { useRef, type ReactNode } from 'react';
import { DateUtil } from '@/core/dates';
import type { DateWindow } from '@/domain/dates';
import { KWBDatePicker, KWBDateSinglePicker, type WheelSheetHandle } from '../pickers';
import type { SheetHandle } from '../sheets';
import { ChoiceField, type ChoiceFieldProps } from './fields';
import type { Bound, Look, Texts } from './rows';

interface DateLook extends Look<Omit<ChoiceFieldProps, 'value'>> {
  /** Above the days to choose from. */
  sheetTitle: string;
  /** Shows a calendar, for dates around today, of which these may be chosen. Without it wheels turn to any date, */
  days?: DateWindow;
  /** up to this one. */
  latest?: string;
}

/** A date of the form. */
export const DateRow = observer(function DateRow(props: Bound<Texts, string> & DateLook) {
  const { form, field, sheetTitle, days, latest, onOpen, ...look } = props;
  const calendar = useRef<SheetHandle>(null);
  const wheels = useRef<WheelSheetHandle>(null);
  const date = form.values[field] ?? '';
  const picker = { value: date, onPicked: (picked: string) => form.change({ [field]: picked }) };
  return (
    <>
      <ChoiceField
        name={field}
        value={DateUtil.convertLocal(date)}
        error={form.errors[field]}
        onOpen={() => {
          onOpen?.();
          calendar.current?.show();
          wheels.current?.show({ title: sheetTitle });
        }}
        {...look}
      />
      {days ? (
        <KWBDateSinglePicker ref={calendar} title={sheetTitle} calendarProps={days} {...picker} />
      ) : (
        <KWBDatePicker ref={wheels} max={latest} {...picker} />
      )}
    </>
  );
}) as <Values>(props: Bound<Values, string> & DateLook) => ReactNode;
