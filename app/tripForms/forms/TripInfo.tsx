/*
 * Opens the edit form for the target of `TripStore`, whose title stands in the screen's header
 * instead of a heading in the form.
 */
import { useState } from 'react';
import { strings } from '@/core/texts';
import { TripStore } from '@/data/stores';
import { TripTargetTitle } from '@/trip/header';
import { EmptyState } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { EditTrip } from './EditTrip';
import { looks } from './looks';

/** Changes the trip that somebody works on. */
export default function TripInfo({ navigation, route }: ScreenProps) {
  // Read before `useScreen`, because the header title below shows this same trip.
  const [trip] = useState(() => TripStore.target);
  const { defaultParam } = useScreen<'TripInfo'>({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ headerTitle: () => <TripTargetTitle trip={trip} /> }),
  });
  // The early return has to follow the hooks, which React needs in the same order on each render.
  if (!trip) return <EmptyState text={strings('text_no_departure')} />;
  return (
    <EditTrip
      look={looks.TripInfo}
      param={defaultParam}
      asked={trip}
      departures={() => TripStore.trips}
      navigation={navigation}
    />
  );
}
