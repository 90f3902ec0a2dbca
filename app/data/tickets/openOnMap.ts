import { DialogAlertHolder } from '@/core/dialogs';
import { ServiceCode } from '@/core/settings';
import { strings } from '@/core/texts';
import { KWBControl } from '@/data/control';
import { openSessionTrip, type WantedTrip } from '../session/openTrip';
import { SeatMapRequest, type MapRequest } from './seatMapRequest';
import { reloadTickets } from './writes';

interface WantedTickets extends MapRequest {
  /** Left out, the tickets are on the session trip. */
  trip?: WantedTrip;
}

const refuse = () =>
  DialogAlertHolder.alert(strings('title_alert_permission_ticket'), strings('message_alert_permission_ticket'));

/** Opens the seat map on the trip of some tickets and selects them there. Tells the user why when it cannot. */
export async function openOnMap({ trip, ...request }: WantedTickets): Promise<boolean> {
  if (trip) {
    const found = await openSessionTrip(trip);
    if (!found.trip) {
      if (found.reason === 'no_route' || found.reason === 'no_trip') refuse();
      return false;
    }
  }
  // The tickets may be newer than the list that the map shows.
  void reloadTickets();
  SeatMapRequest.leave(request);
  KWBControl.navigateWith(ServiceCode.APP_CONFIG_MANAGE);
  return true;
}
