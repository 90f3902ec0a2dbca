import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useState } from 'react';
import { strings } from '@/core/texts';
import { events } from '@/data/events';
import { TicketStore } from '@/data/stores';
import { tripHeader } from '@/trip/header';
import { KWBContainer } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { Tabs, type Tab } from '@/ui/tabs';
import { AllPassengers } from './lists/AllPassengers';
import { CancelledPassengers } from './lists/CancelledPassengers';
import { StopPassengers } from './lists/StopPassengers';
import { IfSeen } from './lists/IfSeen';
import { passengersAt, stopLists } from './lists/stops';

const tab = (key: string, title: string, count: number, content: Tab['content']): Tab => ({
  key,
  title: `${title} (${count})`,
  content,
});

/** What a remote record asks for arrives as a text; an empty one would read as the first tab. */
const tabNumber = (asked: number | string) => (asked === '' ? NaN : Number(asked));

const PassengerTabs = observer(function PassengerTabs() {
  const [shown, setShown] = useState(0);
  const { tickets, drafts } = TicketStore;
  const tabs = [
    tab('all', strings('screen_tab_eir_all'), tickets.length, <AllPassengers />),
    tab('cancel', strings('screen_tab_eir_cancel'), drafts.length, <CancelledPassengers />),
    ...stopLists.map((list) =>
      tab(list.key, strings(list.title), passengersAt(list, tickets).length, <StopPassengers list={list} />),
    ),
  ];
  const count = tabs.length;
  // Before the first tab is seen.
  useLayoutEffect(
    () =>
      events.on('TAB_TRIP_EIR', (asked) => {
        const index = tabNumber(asked);
        if (Number.isInteger(index) && index >= 0 && index < count) setShown(index);
      }),
    [count],
  );
  return <Tabs tabs={tabs} shown={shown} onTurn={setShown} />;
});

/** The passengers of the session trip: all of them, the cancelled ones, and by the places where they get on and off. */
export default function TripEir({ navigation, route }: ScreenProps) {
  useScreen<'TripEir'>({ navigation, route, setOptions: () => navigation.setOptions(tripHeader) });
  return (
    <KWBContainer>
      <IfSeen>
        <PassengerTabs />
      </IfSeen>
    </KWBContainer>
  );
}
