import { DateUtil } from '@/core/dates';
import { quiet, readReply, sentList, together, type CallFlags, type Reply } from '@/core/http';
import { isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { worksForMaker } from '@/data/control';
import { KWBConverter } from '@/data/records';
import { buildDay, type Day } from '@/domain/trips';

export const seesAllRoutes = () => worksForMaker() || isGranted(Right.SELL_ON_ANY_ROUTE);
export const seesDepartedTrips = () => isGranted(Right.LIST_DEPARTED_TRIPS);

/** What an office or agent may sell; one that sells for the company itself may sell everything. */
async function readAllowedRoutes(agentId: string | undefined, flags: CallFlags): Promise<Reply<{ ids: unknown }>> {
  if (!agentId) return { ok: true, status: 200, data: { ids: '' } };
  const reply = await KWBOpx.getCompanyInfo({ companyId: agentId }, flags);
  return readReply(reply, ({ data }) => ({ ids: data?.allow_trips }));
}

/** The routes and departures of a date, as the signed-in user may see them. */
export async function readDay(date: string, flags: CallFlags): Promise<Reply<Day>> {
  const { companyId, agentId } = AppSession.userInfo;
  const replies = await together(
    readAllowedRoutes(agentId, quiet),
    KWBOpx.getRouteAndTrip({ comp_id: companyId, date: DateUtil.convertServer(date) }, flags),
  );
  return readReply(replies, ([{ ids: allowedRoutes }, { data }]) => {
    const records = KWBConverter.convertRouteAndTrip(sentList(data));
    const rights = { seesAllRoutes: seesAllRoutes(), seesDeparted: seesDepartedTrips(), allowedRoutes };
    return records && buildDay(records, rights, date, Date.now());
  });
}
