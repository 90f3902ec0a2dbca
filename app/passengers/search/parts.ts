import { inBlocks, quiet } from '@/core/http';
import { KWBOpx } from '@/core/services';
import type { FareParts } from '@/domain/tickets';

/** What one ticket costs, and between which areas it is valid. */
export interface TicketPart extends FareParts {
  id: string;
  fromArea: string;
  toArea: string;
}

/** The fields asked for, in the order in which their values come, and what they are called here. */
const fields = {
  Id: 'id',
  FromArea: 'fromArea',
  ToArea: 'toArea',
  Fare: 'fare',
  Discount: 'discount',
  CouponValue: 'couponValue',
  TotalTicket: 'totalTickets',
  Surcharge: 'surcharge',
  PickupSurcharge: 'pickUpSurcharge',
  TransferSurcharge: 'transitPickUpSurcharge',
  DropOffSurcharge: 'dropOffSurcharge',
  ArriveTransferSurcharge: 'transitDropOffSurcharge',
  EatingFare: 'eatingFare',
} as const;
const names = Object.values(fields);

const MOST_IDS = 100;

function partOf(values: unknown): TicketPart[] {
  if (!Array.isArray(values)) return [];
  const part: Record<string, unknown> = Object.fromEntries(names.map((name, index) => [name, values[index]]));
  return [{ ...part, id: String(part.id), fromArea: String(part.fromArea ?? ''), toArea: String(part.toArea ?? '') }];
}

/** The parts of tickets by their ids; those that cannot be read are left out. */
export async function readParts(ids: readonly string[]): Promise<ReadonlyMap<string, TicketPart>> {
  const replies = await Promise.all(
    inBlocks(ids, MOST_IDS).map((block) =>
      KWBOpx.getTicket({ id: block.join(','), fields: Object.keys(fields).join(',') }, quiet),
    ),
  );
  const parts = replies.flatMap((reply) => {
    const tickets = reply.ok ? reply.data.data?.tickets : [];
    return Array.isArray(tickets) ? tickets.flatMap(partOf) : [];
  });
  return new Map(parts.map((part) => [part.id, part]));
}
