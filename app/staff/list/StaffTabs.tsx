import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { strings, type TextKey } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { EmployeeStore } from '@/data/stores';
import { inOrder, StaffType } from '@/domain/staff';
import { KWBSearchBox } from '@/ui';
import { Pager, TabBar } from '@/ui/tabs';
import type { StaffPresses } from './StaffCard';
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

/** The staff by what they do. One search serves all tabs. */
export const StaffTabs = observer(function StaffTabs({ presses }: { presses: StaffPresses }) {
  const [shown, setShown] = useState(0);
  const [keyword, setKeyword] = useState('');
  const { employee } = EmployeeStore;
  const people = useMemo(() => inOrder(employee), [employee]);
  function turn(index: number) {
    track('click_button_newest_or_all', index);
    setShown(index);
  }
  return (
    <>
      <TabBar titles={tabs.map(({ title }) => strings(title))} shown={shown} onTurn={turn} />
      <KWBSearchBox
        style={styles.search}
        placeholder={strings(tabs[shown]?.placeholder ?? 'input_search_employee')}
        value={keyword}
        maxLength={128}
        onChangeText={setKeyword}
      />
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
