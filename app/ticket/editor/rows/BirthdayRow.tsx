import { memo, useRef } from 'react';
import { DateUtil } from '@/core/dates';
import { strings } from '@/core/texts';
import { KWBDatePicker, KWBIcon, KWBItemInput, type WheelSheetHandle } from '@/ui';
import { track, useDesk, useTexts } from '../desk';
import { isLocked, isShown } from '../drafts/view';
import { above, type Row } from './fields';

const calendar = <KWBIcon name="calendar-outline" size={20} />;

export const BirthdayRow: Row = memo(function BirthdayRow() {
  const desk = useDesk();
  const wheels = useRef<WheelSheetHandle>(null);
  const { birthday, disabled } = useTexts((view) => ({
    birthday: view.first.birthday,
    disabled: isLocked(view, 'birthday'),
  }));
  if (!isShown(desk.view(), 'birthdayConfig')) return null;
  return (
    <>
      <KWBItemInput
        header
        style={above.field}
        title={strings('input_birthday')}
        placeholder={strings('placeholder_birthday')}
        value={DateUtil.convertLocal(birthday)}
        disabled={disabled}
        renderPredicate={calendar}
        onOpen={() => {
          wheels.current?.show({ title: strings('text_select_birthday') });
          track('click_item_birthdays');
        }}
      />
      <KWBDatePicker
        ref={wheels}
        value={birthday}
        max={DateUtil.getCurrent()}
        onPicked={(text) => desk.dispatch({ type: 'typed', field: 'birthday', text })}
      />
    </>
  );
});
