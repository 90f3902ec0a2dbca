import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useState } from 'react';
import type { CampaignDeals } from '@/data/deals';
import { events } from '@/data/events';
import { MarketingStore } from '@/data/stores';
import { dealLists, type Campaign, type DealList } from '@/domain/deals';
import type { Loaded } from '@/ui/load';
import { Tabs } from '@/ui/tabs';
import { Deals } from './Deals';

interface CampaignTabsProps {
  loaded: Loaded<CampaignDeals>;
  info: Campaign;
  /** The list shown first */
  defaultIndex: number;
  onReject: (list: DealList) => void;
  onReview: (list: DealList) => void;
}

/** Where the deals stand that wait for the company */
const LAST = 2;

const none: CampaignDeals = { deals: [], registrationDeals: [] };
/** The list is asked for on another screen, which has to be gone first. */
const TURNING = 600;

/** A campaign's deals by where the company stands towards them. */
export const CampaignTabs = observer(function CampaignTabs(props: CampaignTabsProps) {
  const { loaded, defaultIndex, ...rest } = props;
  const { waitingRegistrationDeals: waiting, rejectedRegistrationDeals: rejected } = MarketingStore;
  const { deals, registrationDeals } = loaded.data ?? none;
  const lists = useMemo(
    () => dealLists(deals, { registrationDeals, waiting, rejected }),
    [deals, registrationDeals, waiting, rejected],
  );
  const [shown, setShown] = useState(defaultIndex);
  useEffect(() => {
    let turning: ReturnType<typeof setTimeout> | undefined;
    const forget = events.on('TAB_CAMPAIGN', (payload) => {
      const index = Number(payload);
      clearTimeout(turning);
      if (index > -1 && index <= LAST) turning = setTimeout(() => setShown(index), TURNING);
    });
    return () => {
      forget();
      clearTimeout(turning);
    };
  }, []);
  // What could not be read has no number.
  const countOf = (list: DealList) => (loaded.state === 'failed' ? '–' : list.count);
  const tabs = lists.map((list, index) => ({
    key: String(index),
    title: `${list.name} (${countOf(list)})`,
    content: <Deals loaded={loaded} list={list} registrationDeals={registrationDeals} {...rest} />,
  }));
  return <Tabs tabs={tabs} shown={shown} onTurn={setShown} />;
});
