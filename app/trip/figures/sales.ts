import { reaction } from 'mobx';
import { useEffect } from 'react';
import { quiet, readReply, together } from '@/core/http';
import { JsonUtil } from '@/core/json';
import { unasked } from '@/core/latest';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { TicketStore } from '@/data/stores';
import { readTripSummary } from '@/data/trips';
import { readOfficeSales, tripKey, type OfficeSale, type TripIdentity } from '@/domain/trips';
import { useLoad, type Loaded } from '@/ui/load';

interface Sales {
  sales: readonly OfficeSale[];
  /** Their names; whoever has left the company is named by the tickets. */
  offices: readonly { id: string | number; name?: string }[];
}

const readSales = async (trip: TripIdentity) =>
  readReply(
    await together(
      KWBOpx.getOfficeAndAgency({ id: AppSession.userInfo.companyId, cover: 1, all: 1 }, quiet),
      readTripSummary(trip, false),
    ),
    ([{ data }, { agents }]): Sales => ({
      sales: readOfficeSales(agents),
      offices: JsonUtil.recordsIn<Sales['offices'][number]>(data),
    }),
  );

export type OfficeSales = Loaded<Sales>;

/**
 * Who sold the seats of the session trip, as its tickets are by now. A screen whose figures can be pulled down reads
 * this again, too.
 */
export function useOfficeSales(trip: TripIdentity | undefined): OfficeSales {
  const sales = useLoad(trip ? tripKey(trip) : '', async () =>
    trip ? readSales(trip) : { ok: true, status: 200, data: { sales: [], offices: [] } },
  );
  const { reload } = sales;
  useEffect(
    () =>
      reaction(
        () => TicketStore.tickets,
        () => void unasked(reload),
      ),
    [reload],
  );
  return sales;
}
