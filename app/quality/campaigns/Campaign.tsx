/*
 * Shows one campaign with its card and, below it, either the lists of deals or the reason why the
 * company may not join. Campaign and deals are loaded separately, and a reload reads both again
 * along with the figures that eligibility is judged by. From the lists, deals go on to the review
 * screen or are rejected after a question. An event from elsewhere can trigger the same reload.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { RootNavigation } from '@/core/navigation';
import { decide, readCampaign, readDeals, readFigures, type CampaignDeals } from '@/data/deals';
import { events } from '@/data/events';
import { Clock, MarketingStore } from '@/data/stores';
import { getSummary, judge, type Campaign as Details, type DealList } from '@/domain/deals';
import { KWBContainer, KWBIcon } from '@/ui';
import { LoadFailed, useLoad, type Loaded } from '@/ui/load';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, colors } from '@/ui/theme';
import { useStable } from '@/ui/useStable';
import { CampaignCard } from './lists/CampaignCard';
import { CampaignTabs } from './lists/CampaignTabs';
import { ConditionPopup, type ConditionHandle } from './conditions/ConditionPopup';
import { NotEligible } from './conditions/NotEligible';
import { DealSkeleton } from './details/DealItem';
import { BenefitPopup, type BenefitHandle } from './documents/BenefitPopup';
import { ask } from './Question';

/** One campaign of the maker, and what the company makes of its deals. */
export default function Campaign(props: ScreenProps) {
  const { campaignId = 0, defaultIndex = 0 } = useScreen<'Campaign'>(props).defaultParam;
  // A notice may lead to another list of the campaign that is open already.
  return <CampaignContent key={`${campaignId} ${defaultIndex}`} campaignId={campaignId} defaultIndex={defaultIndex} />;
}

/**
 * One shared object, so the tabs get the same reference on each render until the campaign is read.
 */
const unread: Details = {};

interface CampaignContentProps {
  campaignId: number;
  defaultIndex: number;
}

/**
 * The keys of its two loads do not name the campaign. It relies on being mounted anew for another
 * campaign, which the key given by its parent brings about.
 */
const CampaignContent = observer(function CampaignContent({ campaignId, defaultIndex }: CampaignContentProps) {
  const benefit = useRef<BenefitHandle>(null);
  const conditions = useRef<ConditionHandle>(null);
  const campaign = useLoad('campaign', () => readCampaign(campaignId));
  const deals = useLoad('deals', () => readDeals(campaignId));
  // Kept stable so that the event subscription below is not renewed on each render.
  const reload = useStable(() => Promise.all([campaign.reload(), deals.reload(), readFigures()]));
  useEffect(() => void readFigures(), []);
  useEffect(() => events.on('REFRESH_CAMPAIGN', () => void reload()), [reload]);

  // Only a failed campaign replaces the whole screen. Failed deals are left to the tabs, so the
  // card stays visible.
  if (campaign.state === 'failed') {
    return (
      <KWBContainer style={appStyles.center}>
        <LoadFailed {...campaign} reload={reload} />
      </KWBContainer>
    );
  }
  const { data: info } = campaign;
  const { data } = deals;
  // Stays undefined until the deals are there; the card has to cope with that.
  const summary = data && getSummary({ ...data, campaignId }, Clock.now / 1000);
  const condition = info?.seller_condition;
  const eligibility = info && judge(condition, MarketingStore.rvMainValue, MarketingStore.totalPenaltyScore);
  // Compares with false on purpose: before the campaign is read the eligibility is undefined, and
  // that is no refusal. While the deals load, the tabs stay in place as well.
  const isRefused = eligibility?.isEligible === false && deals.state !== 'loading';

  const review = ({ type, deals: array }: DealList) => {
    // Only waiting and rejected deals can be reviewed, and only once everything the review screen
    // needs has been read. Otherwise the press does nothing.
    if (!info || !data || !summary || (type !== 'waiting' && type !== 'rejected')) return;
    const { registrationDeals } = data;
    RootNavigation.navigate('CampaignReview', { type, array, data: { info, registrationDeals, summary } });
  };
  return (
    <KWBContainer>
      {info ? (
        <CampaignCard
          info={info}
          summary={summary}
          onOpenBenefit={() => benefit.current?.show(info)}
          onOpenCondition={
            eligibility?.isEligible ? () => conditions.current?.show({ condition, eligibility }) : undefined
          }
        />
      ) : (
        <DealSkeleton />
      )}
      {isRefused ? (
        <NotEligible condition={condition} eligibility={eligibility} />
      ) : (
        <CampaignTabs
          loaded={listsOf(campaign, deals, reload)}
          info={info ?? unread}
          defaultIndex={defaultIndex}
          onReject={(list) => askToReject(list, review)}
          onReview={review}
        />
      )}
      <BenefitPopup ref={benefit} />
      <ConditionPopup ref={conditions} />
    </KWBContainer>
  );
});

/** The lists wait for the campaign, whose days they show, and tell when either is out of date. */
function listsOf(
  campaign: Loaded<Details>,
  deals: Loaded<CampaignDeals>,
  reload: () => Promise<unknown>,
): Loaded<CampaignDeals> {
  // A campaign that is not ready counts as loading here, even if the deals are already there. Its
  // failed state never gets this far, as the screen returns earlier.
  if (campaign.state !== 'ready') return { state: 'loading', reload, isReloading: false };
  // Ready data may still carry a failure, and that of the deals goes first. In both cases the
  // joint reload replaces the one of the deals alone, so trying again reads the campaign too.
  return deals.state === 'ready'
    ? { ...deals, failure: deals.failure ?? campaign.failure, reload }
    : { ...deals, reload };
}

/**
 * Offers a review of the same list as a way out, so rejecting takes a second, deliberate press.
 */
const askToReject = (list: DealList, review: (list: DealList) => void) =>
  ask({
    icon: <KWBIcon name="warning" color={colors.reminderColor} />,
    title: 'Bạn chắc chắn muốn từ chối tham gia?',
    text: 'Bạn có thể duyệt thử để xem qua và điều chỉnh chi tiết deal cho phù hợp hơn trong lúc duyệt.',
    answers: [
      { title: 'Quay lại', type: 'clear' },
      { title: 'Duyệt thử', type: 'outline', onPress: () => review(list) },
      {
        title: 'Đúng, từ chối',
        color: colors.errorTextColor,
        // Sends the whole list in one decision, not deal by deal.
        onPress: () => void decide({ from: 'waiting', to: 'rejected', deals: list.deals }),
      },
    ],
  });
