import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { DialogAlertHolder } from '@/core/dialogs';
import { RootNavigation, type ParamOf } from '@/core/navigation';
import { KWBNative } from '@/core/runtime';
import { alertText, strings } from '@/core/texts';
import { areRulesKnown } from '@/data/settings';
import { SessionStore, TicketStore } from '@/data/stores';
import { TicketStatus } from '@/domain/records';
import { tripHeaderOf } from '@/trip/header';
import { EmptyState, KWBContainer } from '@/ui';
import { useLeaving } from '@/ui/form';
import { BusyOverlay, Loading } from '@/ui/load';
import { useScreen, type Navigation, type ScreenProps } from '@/ui/screen';
import { metrics } from '@/ui/theme';
import { buttonsOf } from './buttons';
import { createDesk, DeskContext, track, useDesk } from './desk';
import type { Editor } from './drafts/editor';
import { Footer } from './Footer';
import { Form } from './Form';
import { LookUps } from './LookUps';
import { openEditor, type Choices } from './openEditor';
import { seatsToSettle } from './saving';

/** The answer is about the form as it was sent, so nobody changes it meanwhile. Some requests bring the same cover along. */
const Sending = observer(function Sending() {
  return useDesk().sending.isBusy && !KWBNative.isLoading && <BusyOverlay />;
});

interface EditingProps {
  editor: Editor;
  choices: Choices;
  navigation: Navigation;
  /** The seats cannot stay held when the form is left. */
  isHoldOver: boolean;
}

function Editing({ editor, choices, navigation, isHoldOver }: EditingProps) {
  const [desk] = useState(() => createDesk(editor, choices));
  const { free } = useLeaving(navigation, (leave) => {
    track('click_button_exit');
    const view = desk.view();
    const held = seatsToSettle(view);
    if (held.length > 0) {
      // What becomes of the seats is being settled.
      if (desk.sending.isBusy) return;
      const keep = isHoldOver
        ? { text: strings('button_close') }
        : { text: strings('button_hold_ticket'), onPress: leave };
      DialogAlertHolder.alert(...alertText('auto_cancel_ticket'), [
        keep,
        { text: strings('button_ok'), onPress: () => void buttons.cancel(held) },
      ]);
      return;
    }
    const isCancelled = view.first.ticket.status === TicketStatus.CANCELLED;
    if (view.mode === 'detail' && isCancelled) TicketStore.setTarget(undefined);
    leave();
  });
  const buttons = buttonsOf(desk, navigation, free);
  const askCancel = () =>
    DialogAlertHolder.alert(...alertText('cancel_ticket'), [
      { text: strings('button_cancel') },
      { text: strings('button_ok'), onPress: () => void buttons.cancel() },
    ]);

  return (
    <DeskContext value={desk}>
      <LookUps />
      <Form />
      <Footer
        onCancel={askCancel}
        onSave={() => void buttons.save()}
        onIssue={() => void buttons.issue()}
        onPrint={buttons.print}
        onExit={RootNavigation.goBack}
      />
      <Sending />
    </DeskContext>
  );
}

/** The form as it was opened. */
function Opened({ param, navigation }: { param: ParamOf<'TicketDetail'>; navigation: Navigation }) {
  const [opened] = useState(() => openEditor(param));
  if (!opened) return <EmptyState />;
  return <Editing {...opened} navigation={navigation} isHoldOver={Boolean(param.disabledHoldButton)} />;
}

/** Names the passenger, prices and pays the selected tickets, one or many at once. */
export default observer(function TicketDetail({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'TicketDetail'>({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ ...tripHeaderOf(SessionStore.trip), title }),
  });
  const title = strings(defaultParam.mode === 'pay' ? 'screen_ticket_pay' : 'screen_ticket_detail');
  return (
    <KWBContainer keyboardVerticalOffset={metrics.keyboardVerticalOffset}>
      {areRulesKnown() ? <Opened param={defaultParam} navigation={navigation} /> : <Loading />}
    </KWBContainer>
  );
});
