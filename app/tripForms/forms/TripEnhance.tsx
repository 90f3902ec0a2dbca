import { useState } from 'react';
import { DateUtil } from '@/core/dates';
import { SessionStore } from '@/data/stores';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { AddTrip } from './AddTrip';
import { fleetNow } from './fleet';
import { looks } from './looks';
import { TripHeading } from './TripHeading';
import { valuesOfNew } from './values';

/** Where the seats of the moment are sold. It stays, even when the sale goes on to another trip. */
function placeNow() {
  const { trip, route, date } = SessionStore;
  return { baseId: trip?.baseId ?? route?.id ?? '', date, name: trip?.name ?? route?.name ?? '' };
}

/** Adds a departure to the route and day that seats are sold on. */
export default function TripEnhance({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'TripEnhance'>({ navigation, route });
  const [{ baseId, date, name }] = useState(placeNow);
  return (
    <AddTrip
      look={looks.TripEnhance}
      limits={defaultParam}
      open={() => valuesOfNew({}, [], date, fleetNow())}
      placeOf={() => ({ baseId, date })}
      heading={<TripHeading parts={[name, DateUtil.convertLocal(date)]} />}
      navigation={navigation}
    />
  );
}
