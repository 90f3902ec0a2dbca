import { makeAutoObservable, observableRef } from 'mobx';
import type { CallFlags } from '@/core/http';
import { AppSession, onCompanyCleared } from '@/core/session';
import { ServiceCode } from '@/core/settings';
import { KWBControl } from '@/data/control';
import type { GroupBy } from '@/domain/seats';
import { openSessionTrip, type SessionTrip, type WantedTrip } from './openTrip';

/** What the seat map shall do with a trip's tickets as soon as it has them. */
export interface MapRequest {
  /** Ids of tickets. Remote records name them by seat keys or codes, too. */
  tickets: readonly string[];
  /** The first one that is found is selected with its booking, known by its code or its phone; else just these are. */
  groupBy?: GroupBy;
  /** Goes on to moving what was selected. */
  move?: boolean;
}

/** The one request that waits for the seat map; a newer one takes its place. */
export const WaitingForMap = makeAutoObservable(
  {
    request: undefined as MapRequest | undefined,
    leave(request: MapRequest | undefined) {
      this.request = request;
    },
    take(): MapRequest | undefined {
      const { request } = this;
      this.request = undefined;
      return request;
    },
  },
  { request: observableRef },
);

onCompanyCleared(() => WaitingForMap.leave(undefined));

/** The company's way to tell which tickets belong together. */
export const usualGrouping = (): GroupBy => (AppSession.jsConfig.groupTicketByCode ? 'code' : 'phone');

/** Goes to the seat map, which selects the tickets once it has them. */
export function showOnMap({ tickets, groupBy, move }: MapRequest) {
  WaitingForMap.leave({ tickets, groupBy, move });
  KWBControl.navigateWith(ServiceCode.APP_CONFIG_MANAGE);
}

/** Opens the seat map at tickets that something else found: a scan, a notice, a search. */
export async function openOnMap(wanted: WantedTrip & MapRequest, flags?: CallFlags): Promise<SessionTrip> {
  const found = await openSessionTrip(wanted, flags);
  if (found.trip) showOnMap(wanted);
  return found;
}
