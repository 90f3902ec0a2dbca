import { quiet, readReply, sentList, together, type Reply } from '@/core/http';
import { KWBConfiguration } from '@/core/services';
import { AppSession } from '@/core/session';
import { KWBConverter } from '@/data/records';
import { MarketingStore } from '@/data/stores';
import type { Campaign, DealRegistration, DealTemplate } from '@/domain/deals';

/** The deals of a campaign, and those that the company has joined. */
export interface CampaignDeals {
  deals: readonly DealTemplate[];
  registrationDeals: readonly DealRegistration[];
}

export const readCampaign = async (id: number): Promise<Reply<Campaign>> =>
  readReply(await KWBConfiguration.getCouponGroupById({ id }, quiet), ({ data }) => KWBConverter.convertCampaign(data));

const readTemplates = async (campaign_deal_id: number) =>
  readReply(await KWBConfiguration.getDealTemplate({ campaign_deal_id }, quiet), ({ data }) =>
    KWBConverter.convertDeals(sentList(data?.items ?? [])),
  );

const readRegistrations = async (campaign_deal_id: number) => {
  const asked = { comp_id: AppSession.userInfo.companyId, campaign_deal_id };
  return readReply(await KWBConfiguration.getDealRegistration(asked, quiet), ({ data }) =>
    KWBConverter.convertDealRegistrations(sentList(data?.items ?? [])),
  );
};

/** Requests go to their store, where the overview finds them too. */
async function readRequests(): Promise<Reply<unknown>> {
  await MarketingStore.fetchMarketing();
  return MarketingStore.failure ?? { ok: true, status: 200, data: undefined };
}

/** Without one of the three a deal would stand in the wrong list. */
export const readDeals = async (campaignId: number): Promise<Reply<CampaignDeals>> =>
  readReply(
    await together(readTemplates(campaignId), readRegistrations(campaignId), readRequests()),
    ([deals, registrationDeals]) => ({ deals, registrationDeals }),
  );
