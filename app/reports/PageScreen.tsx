import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { isGranted } from '@/core/permissions';
import { KWBContainer } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { pages } from './pages';
import { leaveWithout } from './leaveWithout';

/** One of the pages as a screen of its own, also for another day than today. */
export default observer(function PageScreen({ navigation, route }: ScreenProps) {
  const { Page, right } = pages.find(({ key }) => key === route.name) ?? {};
  const { defaultParam } = useScreen<'Overview'>({ navigation, route, onFocus: () => right && leaveWithout(right) });
  const [{ date }] = useState(defaultParam);
  return <KWBContainer>{Page && (!right || isGranted(right)) && <Page date={date} />}</KWBContainer>;
});
