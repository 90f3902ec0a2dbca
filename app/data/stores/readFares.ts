import type { CallFlags, Reply } from '@/core/http';
import { KWBOpx, type Data } from '@/core/services';
import { AppSession } from '@/core/session';
import { SeatTemplateInfoUtil } from '@/domain/packed';
import type { TripRecord } from '@/domain/records';

type Priced = Pick<TripRecord, 'baseId' | 'date' | 'time' | 'templateInfo'>;

/** The price lists of a trip, and its promotions where they are asked for, as their service sends them. */
export function readFares(
  { baseId: trip_id, date, time, templateInfo }: Priced,
  asked: 'prices' | 'prices and promotions',
  flags?: CallFlags,
): Promise<Reply<Data<unknown>>> {
  const { companyId } = AppSession.userInfo;
  const seat_template = SeatTemplateInfoUtil.getId(templateInfo);
  const type = asked === 'prices' ? 1 : [1, 2];
  return KWBOpx.getFare({ companyId, trip_id, date, time, seat_template, group: 1, status: 1, type }, flags);
}
