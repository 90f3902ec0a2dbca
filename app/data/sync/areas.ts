import { quiet, readReply, sentList, type Reply } from '@/core/http';
import { KWBOpx, KWBTransit } from '@/core/services';
import { AppSession, sameCompany } from '@/core/session';
import { KWBDatabase } from '@/data/database';
import { events } from '@/data/events';
import { KWBConverter } from '@/data/records';
import { AreaStore } from '@/data/stores';
import { RouteInfoUtil } from '@/domain/packed';
import type { AreaRecord } from '@/domain/records';
import { nextTask, readLists, store, type Lists } from './step';

const PAGE = 1000;

/** A route as the list of its id, name, stops, start area and end area. */
type RouteRow = readonly unknown[];

function areaText(value: unknown): string {
  const packed = String(value ?? '');
  return packed.startsWith('1~') ? packed : `1~${packed}`;
}

function areaIds(rows: readonly RouteRow[]): string[] {
  const ids = rows.flatMap(([, , routeInfo, from, to]) => [
    ...RouteInfoUtil.getRoutes(String(routeInfo ?? '')).map(({ id }) => id),
    RouteInfoUtil.getId(areaText(from)),
    RouteInfoUtil.getId(areaText(to)),
  ]);
  return [...new Set(ids)].filter(Boolean);
}

/** The stops of the company's routes, with the names that the company gives them. */
async function readRouteAreas(company: string): Promise<Reply<Lists<AreaRecord>>> {
  const fields = 'Id,Name,RouteInfo,FromArea,ToArea';
  const routes = await KWBOpx.getTripV3({ comp_id: company, type: 1, status: 1, fields }, quiet);
  const listed = readReply(routes, ({ data }) => sentList<RouteRow | null>(data));
  if (!listed.ok) return listed;
  const rows = listed.data.filter((row) => row !== null);
  const where = { company_new: company, ids: areaIds(rows).join() };
  const filter = { where, page: 1, page_size: PAGE, order: 'IsPrgUpdatedDate desc' };
  return readReply(await KWBOpx.getArea({ filter }, quiet), ({ data }) => {
    const areas = readLists([data?.areas], KWBConverter.convertArea, PAGE);
    return areas && { ...areas, isWhole: areas.isWhole && rows.length === listed.data.length };
  });
}

/** The areas that the company's shuttles serve. Their service knows no names of the company's own. */
async function readShuttleAreas(tenantId: string): Promise<Reply<Lists<AreaRecord>>> {
  const reply = await KWBTransit.getArea({ tenantId }, quiet);
  const read = readReply(reply, ({ data }) => readLists([data], KWBConverter.convertArea));
  const aliases = new Map(KWBDatabase.read('AreaSchema').map(({ id, alias }) => [id, alias]));
  const named = (area: AreaRecord) => ({ ...area, alias: aliases.get(area.id) ?? '' });
  return readReply(read, ({ records, isWhole }) => ({ records: records.map(named), isWhole }));
}

/** Only both lists together hold all areas, so each alone removes none. */
export async function syncArea(): Promise<boolean> {
  const isCurrent = sameCompany();
  const { companyId = '' } = AppSession.userInfo;
  const [shuttles, routes] = await Promise.all([readShuttleAreas(companyId), readRouteAreas(companyId)]);
  await nextTask();
  if (!isCurrent() || (!shuttles.ok && !routes.ok)) return false;
  const isWhole = shuttles.ok && routes.ok && shuttles.data.isWhole && routes.data.isWhole;
  const areas = [shuttles, routes].flatMap((reply) => (reply.ok ? reply.data.records : []));
  const distinct = [...new Map(areas.map((area) => [area.id, area])).values()];
  const storing = { table: 'AreaSchema', event: 'SYNC_AREA', reload: AreaStore.fetchArea } as const;
  const isStored = await store(storing, distinct, isWhole);
  if (isStored && routes.ok) events.emit('SYNC_AREA_WITH_ALIAS');
  return isStored && shuttles.ok && routes.ok;
}
