import { isInDoubt, overlayOnly, quiet, readReply, tellFailure, type Reply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import type { FareConfig } from '@/domain/fares';
import type { TripRecord } from '@/domain/records';
import type { campaignBody } from './discount';

type Departure = Pick<TripRecord, 'baseId' | 'date' | 'time'>;

/** The campaigns of a departure. */
export const readCampaigns = async ({ baseId: trip_id, date, time }: Departure): Promise<Reply<FareConfig[]>> => {
  const { companyId } = AppSession.userInfo;
  return readReply(await KWBOpx.getFare({ companyId, trip_id, date, time, type: 2 }, quiet), ({ data }) =>
    Array.isArray(data) ? (data as FareConfig[]) : [],
  );
};

type Body = ReturnType<typeof campaignBody>;

/** What was sent, so that it is not taken for another campaign with the same figures. */
const keyOf = ({ name, fare_info, apply_for, discount_type, seat_template }: Body | FareConfig) =>
  [name, fare_info, apply_for, discount_type, seat_template].map((value) => String(value ?? '')).join('~');

/** Without an answer nobody knows whether it was made: a second one would lower the prices again. */
async function findMade(trip: Departure, body: Body, before: readonly FareConfig[]) {
  const known = new Set(before.map(({ id }) => String(id)));
  const campaigns = await readCampaigns(trip);
  return campaigns.ok
    ? campaigns.data.find((one) => !known.has(String(one.id)) && keyOf(one) === keyOf(body))
    : undefined;
}

/** Resolves to the id of the new campaign; to nothing once the user was told why there is none. */
export async function sendCampaign(trip: Departure, body: Body) {
  const before = await readCampaigns(trip);
  if (!before.ok) {
    tellFailure(before);
    return undefined;
  }
  const reply = readReply(await KWBOpx.setDiscount(body, overlayOnly), (answer) => answer as { data?: FareConfig });
  if (reply.ok) return String(reply.data.data?.id ?? '');
  const made = isInDoubt(reply) ? await findMade(trip, body, before.data) : undefined;
  if (made) return String(made.id);
  tellFailure(reply);
  return undefined;
}
