import { quiet, readReply, type CallFlags } from '@/core/http';
import { KWBOpx } from '@/core/services';
import type { TripIdentity } from '@/domain/trips';

/** What is sold, free and locked on a trip, and by whom it was sold. `isBySeat` asks for the state of every seat. */
export const readTripSummary = async (
  { baseId: id, date, time }: TripIdentity,
  isBySeat: boolean,
  flags: CallFlags = quiet,
) =>
  readReply(
    await KWBOpx.getTripStatistic({ id, date, time, ...(isBySeat && { slx: true }) }, flags),
    ({ data }) => data,
  );
