/*
 * Shows the report pages as tabs under one header with a reload button. The button knows none of
 * the pages: it emits an event, and whoever listens reloads.
 */
import { useState } from 'react';
import { strings } from '@/core/texts';
import { events } from '@/data/events';
import { KWBContainer } from '@/ui';
import { HeaderButton, useScreen, type ScreenProps } from '@/ui/screen';
import { Tabs } from '@/ui/tabs';
import { pages } from './pages';

const reload = () => events.emit('REFRESH_OVERALL');

/** How the company is doing: its day, its seats, and everything over any range. */
export default function Overall({ navigation, route }: ScreenProps) {
  // An index into `pages`, so the first page is open at the start.
  const [shown, setShown] = useState(0);
  useScreen<'Overall'>({
    navigation,
    route,
    setOptions: () =>
      navigation.setOptions({
        headerRight: () => <HeaderButton name="reload" label={strings('action_reload')} onPress={reload} />,
      }),
  });
  // The pages get no date here, unlike on a screen of their own.
  const tabs = pages.map(({ key, title, Page }) => ({ key, title: strings(title), content: <Page /> }));
  return (
    <KWBContainer>
      <Tabs tabs={tabs} shown={shown} onTurn={setShown} />
    </KWBContainer>
  );
}
