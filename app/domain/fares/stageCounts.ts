/*
 * Counts the seats taken on each stretch of a trip and returns the result as JSON text. Every
 * ticket is spread over all stretches that overlap its ride, while its status details are kept
 * only on the stretch it was sold for. Entries are created on first use in one map, whose
 * insertion order is the order of the output.
 */
import { JsonUtil } from '@/core/json';
import { RouteInfoUtil } from '@/domain/packed';

interface SoldSeat {
  fid: string | number;
  tid: string | number;
  /** Seat code */
  stc: string;
  mks?: unknown;
  sub?: unknown;
  stt?: number;
  hid?: unknown;
  exp?: unknown;
  bds?: string | number;
}

interface StageCount {
  From: string;
  To: string;
  Count: Set<string>;
  SC: Set<string>;
  BoardingStatus: Record<string, number[]>;
  HiddenBooked?: number[];
  HiddenPaid?: number[];
  Reserved?: Record<string, unknown>;
}

interface TripSales {
  route?: { RouteInfo?: string };
  ticketById?: Record<string, SoldSeat>;
}

/**
 * Statuses outside these lists put a ticket in neither hidden list, even when hid is set.
 */
const hiddenList = (status?: number) => {
  if (status === 1) return 'HiddenBooked';
  return [2, 4, 5, 8].includes(status ?? 0) ? 'HiddenPaid' : undefined;
};

/** How many seats are taken on each stretch of a trip, out of its tickets and back as JSON text. */
export function parseHistoryInfo(packed: string): string {
  const sales = JsonUtil.parseJsonString(packed);
  if (typeof sales !== 'object' || sales === null || Array.isArray(sales)) return packed;
  const { route, ticketById = {} } = sales as TripSales;
  const stops = RouteInfoUtil.getRoutes(route?.RouteInfo ?? '').map(({ id }) => id);
  const stages = new Map<string, StageCount>();
  const stageOf = (From: string, To: string): StageCount => {
    const key = `${From}_${To}`;
    const stage = stages.get(key) ?? { From, To, Count: new Set(), SC: new Set(), BoardingStatus: {} };
    stages.set(key, stage);
    return stage;
  };

  for (const [ticketId, sold] of Object.entries(ticketById)) {
    const [fromId, toId] = [String(sold.fid), String(sold.tid)];
    const [from, to] = [stops.indexOf(fromId), stops.indexOf(toId)];
    // A stretch overlaps the ride if it starts before the ride ends and ends after the ride
    // starts. With stops 1, 2, 3 a ticket from 2 to 3 touches 1-3 and 2-3 but not 1-2.
    const touched = from >= 0 ? stops.slice(0, Math.max(to, 0)) : [];
    touched.forEach((start, index) => {
      if (to <= from) return;
      for (const end of stops.slice(Math.max(from, index) + 1)) {
        const stage = stageOf(start, end);
        // Sets hold seat codes, so a seat sold twice along the way counts once per stretch.
        if (!sold.mks) stage.Count.add(sold.stc);
        if (sold.sub) stage.SC.add(sold.stc);
      }
    });

    // This creates the entry even when the stops are not on the route, so a stretch can appear
    // with a count of 0.
    const own = stageOf(fromId, toId);
    const hidden = hiddenList(sold.stt);
    if (hidden && sold.hid) (own[hidden] ??= []).push(Number(ticketId));
    if (sold.exp && sold.stt === 1) (own.Reserved ??= {})[ticketId] = sold.exp;
    (own.BoardingStatus[sold.bds ?? 0] ??= []).push(Number(ticketId));
  }
  // Sets would turn into empty objects in JSON, so their sizes are written in their place.
  return JSON.stringify(
    [...stages.values()].map((stage) => ({ ...stage, Count: stage.Count.size, SC: stage.SC.size })),
  );
}
