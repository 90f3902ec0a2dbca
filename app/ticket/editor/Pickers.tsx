import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { strings } from '@/core/texts';
import { displayArea } from '@/data/stores';
import { KWBItemPicker, type SheetHandle } from '@/ui';
import { track, useDesk } from './desk';
import { moneyChoices } from './drafts/reducer';
import { mayReprice } from './drafts/view';
import { eventNames, pickerLists, type PickerItem, type PickerName } from './pickerLists';
import { askFares } from './questions';

export interface PickersHandle {
  open: (name: PickerName) => void;
}

interface Shown {
  name: PickerName;
  source: readonly PickerItem[];
  value?: PickerItem;
}

const stopName = ({ id, name }: PickerItem) => displayArea(String(id), name);

/** The one list sheet of the form. */
export function Pickers({ ref }: { ref: Ref<PickersHandle> }) {
  const desk = useDesk();
  const sheet = useRef<SheetHandle>(null);
  const [shown, setShown] = useState<Shown>();
  useImperativeHandle(ref, () => ({
    open(name) {
      const view = desk.view();
      setShown({ name, source: pickerLists[name].source(desk.choices, view), value: view.first[name] });
      sheet.current?.show();
      track(`click_item_${eventNames[name]}`);
    },
  }));

  function pick(item: PickerItem) {
    if (!shown) return;
    desk.dispatch({ type: 'picked', choice: { [shown.name]: item } });
    if (moneyChoices.includes(shown.name) && mayReprice(desk.view())) void askFares(desk);
  }
  const list = shown && pickerLists[shown.name];
  return (
    <KWBItemPicker
      ref={sheet}
      title={list && strings(list.title)}
      source={shown?.source}
      map={{ value: 'id', text: 'name', subtext: 'time' }}
      value={shown?.value}
      renderText={list?.isOfStops ? stopName : undefined}
      onPicked={pick}
    />
  );
}
