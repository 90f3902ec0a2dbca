import { memo, useRef } from 'react';
import { DateUtil } from '@/core/dates';
import { strings } from '@/core/texts';
import { KWBDatePicker, KWBIcon, type WheelSheetHandle } from '@/ui';
import { ChoiceField } from '@/ui/form';
import { track, useDesk, useTexts } from '../desk';
import { isShown } from '../drafts/context';
import { isLocked } from '../drafts/view';
import { above, type Row } from './fields';

const calendar = <KWBIcon name="calendar-outline" size={20} />;

export const BirthdayRow: Row = memo(function BirthdayRow() {
  const desk = useDesk();
  const wheels = useRef<WheelSheetHandle>(null);
  const { birthday, ...shown } = useTexts((view) => ({
    birthday: view.first.birthday,
    isLocked: isLocked(view, 'birthday'),
  }));
  if (!isShown(desk.view(), 'birthdayConfig')) return null;
  return (
    <>
      <ChoiceField
        {...shown}
        name="birthday"
        style={above.field}
        title={strings('input_birthday')}
        placeholder={strings('placeholder_birthday')}
        value={DateUtil.convertLocal(birthday)}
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
