import { quiet, readReply, sentList, type Reply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { KWBConverter } from '@/data/records';
import type { CustomerRecord, TripRecord } from '@/domain/records';

interface Stage {
  from_id: string;
  to_id: string;
}

/** Passengers whose number begins like this one. */
export async function readCustomers(
  phone: string,
  { id, isVirtual }: Pick<TripRecord, 'id' | 'isVirtual'>,
  stage: Stage,
): Promise<Reply<CustomerRecord[]>> {
  const asked = {
    company_id: AppSession.userInfo.companyId,
    trip_id: isVirtual ? undefined : id,
    phone,
    ...stage,
  };
  return readReply(await KWBOpx.getCustomer(asked, quiet), ({ data }) => KWBConverter.convertCustomer(sentList(data)));
}
