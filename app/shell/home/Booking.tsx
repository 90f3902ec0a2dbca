import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { DialogAlertHolder } from '@/core/dialogs';
import type { SubAccount } from '@/core/services';
import { AppSession } from '@/core/session';
import { alertText, fill, strings } from '@/core/texts';
import { KWBRun } from '@/data/notifications';
import { KWBHelper, startSession } from '@/data/session';
import { KWBActionSheet, KWBContainer, type ActionSheetHandle } from '@/ui';
import { Loading } from '@/ui/load';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { useColors } from '@/ui/theme';

/** The sheet cannot be left without a choice: swiped away, it comes back. */
function chooseFrom(sheet: ActionSheetHandle, agents: SubAccount[], color: string): Promise<SubAccount> {
  return new Promise((resolve) => {
    let chosen: SubAccount | undefined;
    const rows = agents.map((agent) => ({
      type: 'ionicon',
      name: 'log-in-outline',
      size: 25,
      color,
      title: agent.agent_name,
      onPress: () => {
        chosen = agent;
        resolve(agent);
      },
    }));
    const title = fill(strings('text_title_select_agent'), AppSession.userInfo.personFullName ?? '');
    const show = () =>
      sheet.show(title, '', rows, {
        cancelable: false,
        onDismiss: () => {
          if (!chosen) show();
        },
      });
    show();
  });
}

const tryAgain = () =>
  new Promise<void>((resolve) => {
    DialogAlertHolder.alert(...alertText('request'), [{ text: strings('button_try_again'), onPress: resolve }], {
      cancelable: false,
    });
  });

const refuse = () =>
  DialogAlertHolder.alert(...alertText('login_reject'), [{ text: strings('button_know') }], {
    cancelable: false,
    onDismiss: KWBHelper.resetApplication,
  });

/** Stands in the first tab while the session starts. */
export default function Booking({ navigation, route }: ScreenProps) {
  const { grey0 } = useColors();
  const sheet = useRef<ActionSheetHandle>(null);
  const [isAsking, setAsking] = useState(false);
  useScreen({ navigation, route });
  const start = useEffectEvent(async () => {
    const outcome = await startSession({
      async chooseAgent(agents) {
        if (!sheet.current) return new Promise(() => undefined);
        setAsking(true);
        const agent = await chooseFrom(sheet.current, agents, grey0);
        setAsking(false);
        return agent;
      },
      tryAgain,
    });
    if (outcome === 'refused') refuse();
    if (outcome === 'started') KWBRun.runAll();
  });
  useEffect(() => void start(), []);
  return (
    <KWBContainer>
      {!isAsking && <Loading />}
      <KWBActionSheet ref={sheet} />
    </KWBContainer>
  );
}
