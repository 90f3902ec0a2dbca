import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Toast } from '@/core/dialogs';
import { isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import { strings } from '@/core/texts';
import { EmployeeStore } from '@/data/stores';
import type { StaffValues } from '@/domain/staff';
import { ButtonFooter, EmptyState, KWBContainer, type FooterButton } from '@/ui';
import { afterFrame } from '@/ui/afterFrame';
import { FormBody, useUnsaved, type Errors, type Outcome } from '@/ui/form';
import { goBackFrom, useScreen, type ScreenProps } from '@/ui/screen';
import { metrics } from '@/ui/theme';
import { ActionEmployeePopup, type ActionEmployeePopupHandle } from '../ActionEmployeePopup';
import { AccountTab } from './AccountTab';
import { CallTab } from './CallTab';
import { openEditor, refusedTab, tabFields, type Mode } from './openEditor';
import { PersonTab } from './PersonTab';
import { track } from './rows';
import { Steps } from './Steps';

const LAST_TAB = 2;

/** Somebody of the staff, with their account: added, looked at and changed. */
export default observer(function EmployeeDetail({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'EmployeeDetail'>({ navigation, route });
  const { mode: opened = 'view' } = defaultParam;
  const [editor] = useState(() => openEditor(opened));
  const [tab, setTab] = useState(0);
  const [isDetailed, setDetailed] = useState(false);
  const confirm = useRef<ActionEmployeePopupHandle>(null);
  const leaving = useUnsaved(navigation, editor, { onExit: () => track('click_button_exit') });
  useEffect(() => {
    const stop = reaction(
      () => editor.person,
      (person) => person && editor.follow(person),
    );
    return () => {
      stop();
      EmployeeStore.setTarget(undefined);
    };
  }, [editor]);
  const { form, mode } = editor;
  useLayoutEffect(() => navigation.setOptions({ title: strings(`screen_employee_${mode}`) }), [navigation, mode]);

  /** What is wrong may stand on another tab, or among the details. */
  function showRefusals(errors: Errors<StaffValues>) {
    const first = refusedTab(errors);
    if (first >= 0) setTab(first);
    if (errors.email) setDetailed(true);
    afterFrame(() => form.refuse(errors));
  }
  async function submit(action: string, send: () => Promise<Outcome>) {
    const errors = form.wrong();
    const isRight = Object.keys(errors).length === 0;
    track(action, isRight);
    if (!isRight) {
      showRefusals(errors);
      return 'invalid';
    }
    const outcome = await send();
    // A user who has left the form meanwhile cannot see it there.
    if (outcome === 'saved' && !navigation.isFocused()) Toast.show(strings('toast_employee'));
    return outcome;
  }
  function turn(next: number) {
    if (next < tab) form.refuse({});
    else if (mode !== 'view' && !form.check(tabFields[tab])) {
      if (form.errors.email) showRefusals(form.errors);
      return;
    }
    setTab(next);
    form.frame.scroll.current?.scrollToTop();
  }
  async function create() {
    if ((await submit('click_button_create', editor.create)) !== 'saved') return;
    leaving.free();
    goBackFrom(navigation);
  }
  function save() {
    const { person } = editor;
    if (person && editor.isLeaving) confirm.current?.show('leave', person);
    else void submit('click_button_edit', editor.save);
  }

  if (mode !== 'add' && !editor.person) {
    return (
      <KWBContainer>
        <EmptyState />
      </KWBContainer>
    );
  }
  const isNextLast = tab === LAST_TAB || (tab === 1 && !form.values.isActive);
  const buttons: Record<Mode, FooterButton> = {
    view: {
      title: strings('button_edit'),
      disabled: !isGranted(Right.UPDATE_STAFF),
      onPress: () => (editor.mode = 'edit'),
    },
    add: isNextLast
      ? { title: strings('button_done'), isSave: true, onPress: () => void create() }
      : { title: strings('button_next'), onPress: () => turn(tab + 1) },
    edit: { title: strings('button_save'), isSave: true, onPress: save },
  };
  const common = { editor, isLocked: mode === 'view' };
  return (
    <KWBContainer keyboardVerticalOffset={metrics.keyboardVerticalOffset}>
      <FormBody form={form}>
        <Steps editor={editor} shown={tab} onTurn={turn} />
        {tab === 0 && <PersonTab {...common} isOpen={isDetailed} onToggle={() => setDetailed(!isDetailed)} />}
        {tab === 1 && <AccountTab {...common} />}
        {tab === 2 && <CallTab {...common} />}
      </FormBody>
      <ButtonFooter primary={{ ...buttons[mode], loading: form.isSending }} />
      <ActionEmployeePopup
        ref={confirm}
        onConfirm={(_action, _person, endsLogins) =>
          void submit('click_button_status_working', () => editor.dismiss(endsLogins))
        }
      />
    </KWBContainer>
  );
});
