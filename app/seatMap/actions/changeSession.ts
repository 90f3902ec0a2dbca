import { Toast } from '@/core/dialogs';
import { isGranted } from '@/core/permissions';
import { ask, RootNavigation } from '@/core/navigation';
import { Right } from '@/core/rights';
import { ServiceCode } from '@/core/settings';
import { strings } from '@/core/texts';
import { KWBControl } from '@/data/control';
import { SessionStore } from '@/data/stores';
import { RouteInfoUtil } from '@/domain/packed';
import { InfoStatus, type TripRecord } from '@/domain/records';
import { isTripActionGranted, soldFrom } from '@/domain/trips';
import { openForTickets } from './ticketForm';
import type { SessionValue } from '../header/types';
import { loadSession } from '../loadMap';
import { SeatMapStore } from '../store';
import { track } from '../track';

const areaIn = (packed = '') => (packed ? RouteInfoUtil.getArea(packed) : undefined);

/** The same departure of another day holds the place until that day's trips are there. */
function onDate({ trip, date }: SessionValue): TripRecord | undefined {
  if (!trip || trip.date === date) return trip;
  const infoStatus = InfoStatus.PLANNED;
  const then = { ...trip, id: '', date, infoStatus, isVirtual: true, pickUpDate: undefined };
  return trip.pickUpStopId ? soldFrom(then, trip.pickUpStopId) : then;
}

/** Another date, route or trip. In stage selling a route brings its two ends along. */
export function changeSession(value: SessionValue) {
  const { date, route, fromArea, toArea } = value;
  const isOtherRoute = route?.id !== SessionStore.route?.id;
  const stops =
    SessionStore.isStageMode && route && isOtherRoute
      ? { fromArea: areaIn(route.fromArea), toArea: areaIn(route.toArea) }
      : { fromArea, toArea };
  SessionStore.setSession({ refreshing: true, date, route, trip: isOtherRoute ? undefined : onDate(value), ...stops });
  void loadSession();
}

/** Tickets of every stretch, or only those of the chosen one. */
export function changeFullRoute() {
  SessionStore.setIsFromArea(!SessionStore.isFromArea);
  SessionStore.setIsToArea(!SessionStore.isToArea);
}

export const openAreas = () => RootNavigation.navigate('AreaPicker', { index: 0 });

/** The picker sets the trip itself. Free seats picked before are dropped, also when it is the same trip again. */
export async function openTrips() {
  if (await ask('TripPicker')) SeatMapStore.setCodes([]);
}

export function openTripInfo() {
  if (!(isGranted(Right.OPEN_BOARD) || isGranted(Right.OPEN_BOARD_AS_DISPATCHER)) || !isGranted(Right.OPEN_TRIP_UNIT)) {
    Toast.show(strings('error_view_detail'));
    return;
  }
  KWBControl.navigateWith(ServiceCode.APP_CONFIG_DETAIL);
  track('click_trip_info');
}

export function openContract() {
  if (isTripActionGranted('contract', isGranted)) void openForTickets('TripContract');
  else Toast.show(strings('error_view_contract'));
}
