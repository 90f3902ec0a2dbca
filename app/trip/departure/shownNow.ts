import { compareStructural, computed, type IComputedValue } from 'mobx';
import { Clock, TemplateStore, VehicleStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import { shownTrip, type ShownTrip } from '@/domain/trips';

const views = new WeakMap<TripRecord, IComputedValue<ShownTrip>>();

const viewOf = (trip: TripRecord) =>
  computed(() => shownTrip(trip, { templates: TemplateStore.templates, vehicles: VehicleStore.vehicles }, Clock.now), {
    equals: compareStructural,
  });

/** What a trip shows at this minute. The observer that asks redraws only when something of it changes. */
export function shownNow(trip: TripRecord): ShownTrip {
  const view = views.get(trip) ?? viewOf(trip);
  views.set(trip, view);
  return view.get();
}
