import { reaction } from 'mobx';
import { useEffect, useLayoutEffect, useState } from 'react';
import { strings } from '@/core/texts';
import { events } from '@/data/events';
import { SessionStore, TripStore } from '@/data/stores';
import { tripUnitTabs } from '@/data/trips';
import { KWBContainer } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { Tabs } from '@/ui/tabs';
import { useStable } from '@/ui/useStable';
import { contents } from './tabs';

/** Opened by a link or notice, it works on the trip that seats are sold on. */
const followTarget = () =>
  reaction(
    () => TripStore.target ?? SessionStore.trip,
    (trip) => TripStore.setTarget(trip),
    { fireImmediately: true },
  );

/** The workspace of one trip. */
export default function TripUnit({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'TripUnit'>({ navigation, route });
  const getDefaultParam = useStable(() => defaultParam);
  const [shown, setShown] = useState(0);
  // Before the tabs load anything of the trip.
  useLayoutEffect(followTarget, []);
  useEffect(
    () =>
      events.on('TAB_TRIP_UNIT', (tab) => {
        if (tripUnitTabs[Number(tab)]) setShown(Number(tab));
      }),
    [],
  );
  const tabs = tripUnitTabs.map((key) => {
    const Content = contents[key];
    return {
      key,
      title: strings(`screen_tab_trip_${key}`),
      content: Content && <Content getDefaultParam={getDefaultParam} />,
    };
  });
  return (
    <KWBContainer>
      <Tabs tabs={tabs} shown={shown} onTurn={setShown} />
    </KWBContainer>
  );
}
