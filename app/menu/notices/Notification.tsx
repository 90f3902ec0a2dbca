import { useEffect, useRef, useState } from 'react';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { reloadOn } from '@/data/live';
import { markRead, openNotices } from '@/data/notifications';
import { NewsStore } from '@/data/stores';
import { KWBActionSheet, KWBContainer, type ActionSheetHandle } from '@/ui';
import { HeaderButton, useCatchUp, useReturn, useScreen, type ScreenProps } from '@/ui/screen';
import { useColors } from '@/ui/theme';
import { useStable } from '@/ui/useStable';
import { FilterMenu } from './FilterMenu';
import { lists } from './lists';
import { ListTabs } from './ListTabs';
import { NoticeList } from './NoticeList';

/** The notification centre: what has happened in the company, what is new in the app, and money that arrived. */
export default function Notification({ navigation, route }: ScreenProps) {
  const sheet = useRef<ActionSheetHandle>(null);
  const { grey0 } = useColors();
  const [shown, setShown] = useState(0);
  const { list, empty } = lists[shown] ?? lists[0];

  const showMenu = useStable(() => {
    const icon = { type: 'ionicon', color: grey0, size: 25 };
    sheet.current?.show(strings('text_select_action'), '', [
      {
        ...icon,
        name: 'checkmark-done-outline',
        title: strings('action_read_all_notification'),
        onPress: () => void markRead(list),
      },
      {
        ...icon,
        name: 'settings-outline',
        title: strings('action_setting_notification'),
        onPress: () => RootNavigation.navigate('NotificationSetting'),
      },
    ]);
  });
  useScreen<'Notification'>({
    navigation,
    route,
    setOptions: () =>
      navigation.setOptions({
        headerRight: () => (
          <HeaderButton name="ellipsis-horizontal" label={strings('text_select_action')} onPress={showMenu} />
        ),
      }),
  });
  useEffect(() => void openNotices(), []);
  useReturn(openNotices);
  useCatchUp(openNotices);
  // What comes while the list is open is not seen yet.
  useEffect(() => reloadOn('SYNC_NOTIFICATION', NewsStore.fetchNews), []);

  return (
    <KWBContainer>
      <ListTabs shown={shown} onTurn={setShown} />
      {list === 'notifications' && <FilterMenu />}
      <NoticeList key={list} list={list} empty={{ ...empty, text: strings(empty.text) }} />
      <KWBActionSheet ref={sheet} />
    </KWBContainer>
  );
}
