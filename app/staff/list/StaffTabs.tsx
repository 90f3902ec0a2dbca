import { observable, runInAction, type IObservableValue } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { strings, type TextKey } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { EmployeeStore } from '@/data/stores';
import { StaffType } from '@/domain/staff';
import { KWBSearchBox } from '@/ui';
import { Pager, TabBar } from '@/ui/tabs';
import type { StaffPresses } from './EmployeeItem';
import { StaffPage } from './StaffPage';

const track = trackerOf('screen_manage_employee');

interface Tab {
  title: TextKey;
  placeholder: TextKey;
  type?: string;
}

const tabs: readonly Tab[] = [
  { title: 'action_all', placeholder: 'input_search_employee' },
  { title: 'action_tab_employee', placeholder: 'input_search_employee', type: StaffType.OFFICE },
  { title: 'action_tab_driver', placeholder: 'input_search_driver', type: StaffType.DRIVER },
  { title: 'action_tab_bus_assistant', placeholder: 'input_search_assistant', type: StaffType.ASSISTANT },
];

interface SearchProps {
  keyword: IObservableValue<string>;
  placeholder: TextKey;
}

/** A letter draws the field alone; the list follows. */
const Search = observer(function Search({ keyword, placeholder }: SearchProps) {
  return (
    <KWBSearchBox
      style={styles.search}
      placeholder={strings(placeholder)}
      value={keyword.get()}
      maxLength={128}
      onChangeText={(text) => runInAction(() => keyword.set(text))}
    />
  );
});

/** The staff by what they do. One search serves all tabs. */
export const StaffTabs = observer(function StaffTabs({ presses }: { presses: StaffPresses }) {
  const [shown, setShown] = useState(0);
  const [keyword] = useState(() => observable.box(''));
  const people = EmployeeStore.inOrder;
  function turn(index: number) {
    track('click_button_newest_or_all', index);
    setShown(index);
  }
  return (
    <>
      <TabBar titles={tabs.map(({ title }) => strings(title))} shown={shown} onTurn={turn} />
      <Search keyword={keyword} placeholder={tabs[shown]?.placeholder ?? 'input_search_employee'} />
      <Pager
        shown={shown}
        onTurn={turn}
        pages={tabs.map(({ title, type }, index) => ({
          key: title,
          content: (
            <StaffPage people={people} type={type} keyword={keyword} isShown={index === shown} presses={presses} />
          ),
        }))}
      />
    </>
  );
});

const styles = StyleSheet.create({ search: { marginHorizontal: 15, marginTop: 15 } });
