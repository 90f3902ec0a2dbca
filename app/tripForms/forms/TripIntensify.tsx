/*
 * Opens the add form with the routes and start date of `TripStore`. Route and day are taken from
 * the entered values on saving, so the user may change both; without a route the `baseId` is
 * empty.
 */
import { TripStore } from '@/data/stores';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { AddTrip } from './AddTrip';
import { fleetNow } from './fleet';
import { looks } from './looks';
import { valuesOfNew } from './values';

/** Adds a departure to any route, on any day. */
export default function TripIntensify({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'TripIntensify'>({ navigation, route });
  return (
    <AddTrip
      look={looks.TripIntensify}
      limits={defaultParam}
      open={() => valuesOfNew(defaultParam, TripStore.routes, TripStore.fromDate, fleetNow())}
      placeOf={(values) => ({ baseId: values.route?.id ?? '', date: values.date })}
      navigation={navigation}
    />
  );
}
