import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { Toast } from '@/core/dialogs';
import { RootNavigation } from '@/core/navigation';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { writePerson } from '@/data/staff';
import { EmployeeStore } from '@/data/stores';
import type { EmployeeRecord } from '@/domain/records';
import { deleteBody, lockBody, type StaffAction } from '@/domain/staff';
import { KWBCan, KWBContainer } from '@/ui';
import { HeaderButton, useReturn, useScreen, type ScreenProps } from '@/ui/screen';
import { ActionEmployeePopup, type GraveAction, type ActionEmployeePopupHandle } from '../ActionEmployeePopup';
import type { StaffPresses } from './EmployeeItem';
import { EmployeePopup, type EmployeePopupHandle } from './EmployeePopup';
import { StaffTabs } from './StaffTabs';

const track = trackerOf('screen_manage_employee');
/** Its cards have always been counted under another name. */
const trackCard = trackerOf('screen_manager_employee');

function add() {
  trackCard('click_add_employee');
  RootNavigation.navigate('EmployeeDetail', { mode: 'add' });
}

function open(person: EmployeeRecord) {
  trackCard('click_edit_employee');
  EmployeeStore.setTarget(person);
  RootNavigation.navigate('EmployeeDetail', { mode: 'view' });
}

type Write = Exclude<GraveAction, 'leave'>;

const writes = {
  delete: { body: (now: EmployeeRecord) => deleteBody(now, companyId()), isDeletion: true },
  lock: { body: (now: EmployeeRecord) => lockBody(now, companyId(), false) },
  unlock: { body: (now: EmployeeRecord) => lockBody(now, companyId(), true) },
} satisfies Record<Write, object>;

const companyId = () => AppSession.userInfo.companyId ?? '';

async function carryOut(action: GraveAction, { id }: EmployeeRecord, endsLogins: boolean) {
  if (action === 'leave') return;
  track('click_button_delete', true);
  const outcome = await writePerson(id, { ...writes[action], endsLogins });
  if (outcome === 'written') Toast.show(strings(`toast_${action}_employee`));
}

const read = () => {
  if (!EmployeeStore.refreshing) void EmployeeStore.fetchEmployee();
};

/** Everybody who works for the company: looked for, opened, locked and deleted here. */
export default observer(function ManageEmployee({ navigation, route }: ScreenProps) {
  useScreen<'ManageEmployee'>({
    navigation,
    route,
    setOptions: () =>
      navigation.setOptions({
        headerRight: () => (
          <KWBCan I="add" a="Employee">
            <HeaderButton type="material" name="group-add" label={strings('screen_employee_add')} onPress={add} />
          </KWBCan>
        ),
      }),
  });
  useEffect(() => {
    read();
    void EmployeeStore.fetchRole();
  }, []);
  useReturn(read);

  const sheet = useRef<EmployeePopupHandle>(null);
  const confirm = useRef<ActionEmployeePopupHandle>(null);
  const [presses] = useState<StaffPresses>(() => ({
    open,
    showActions(person) {
      EmployeeStore.setTarget(person);
      sheet.current?.show(person);
    },
  }));

  function act(action: StaffAction, person: EmployeeRecord) {
    EmployeeStore.setTarget(person);
    if (action === 'edit') RootNavigation.navigate('EmployeeDetail', { mode: 'edit' });
    else if (action === 'password') {
      const { id, account } = person;
      RootNavigation.navigate('EmployeeChangePassword', { id, username: account.username });
    } else confirm.current?.show(action, person);
  }

  return (
    <KWBContainer>
      <StaffTabs presses={presses} />
      <EmployeePopup ref={sheet} onAction={act} />
      <ActionEmployeePopup ref={confirm} onConfirm={(...asked) => void carryOut(...asked)} />
    </KWBContainer>
  );
});
