import type { Stage, Stop } from '@/domain/packed';
import type { FareTable } from './fareTable';

/** The fares of a stretch as the trip's promotions show them. */
export interface SeatFare {
  from: Stop;
  to: Stop;
  /** After the promotion. */
  fare: number;
  original: number;
  /** By seat group; `original` is there where the stretch has a promotion. */
  prices: { code: string; group: string; fare: number; original?: number }[];
  campaigns: { id?: string | number; name?: string; note?: string }[];
  unit: string;
}

/** One entry for each stretch of the trip that has a fare. */
export function seatFares(table: FareTable, stages: readonly Stage[]): SeatFare[] {
  const named = [...(table.base?.groups ?? []), ...(table.promotions[0]?.groups ?? [])];
  const nameOf = (code: string) => named.find((group) => group.code === code)?.name ?? code;
  const campaigns = table.promotions.map(({ id, name, note }) => ({ id, name, note }));
  return table.discountedFares.flatMap((entry) => {
    const stage = stages.find(({ from, to }) => from.id === entry.fromId && to.id === entry.toId);
    if (!stage) return [];
    const { amount: fare, original, unit } = entry;
    const prices = entry.groups.map(({ code, amount, original: before }) => ({
      code,
      group: nameOf(code),
      fare: amount,
      original: before,
    }));
    return [{ ...stage, fare, original, prices, campaigns, unit }];
  });
}
