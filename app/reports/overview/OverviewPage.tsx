/*
 * Lays out the company's day as a list of titled sections, most of them given the same date.
 * Without a date the page follows Clock.today, and as an observer it renders again when that day
 * changes. The marketing data behind the badge and the campaign sections sits in MarketingStore,
 * which the hook here fills for this page and for the rating page.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useRef } from 'react';
import { whenIdle } from '@/core/runtime';
import { Clock, MarketingStore } from '@/data/stores';
import { waitingCampaigns } from '@/domain/reports';
import { useHeaderReload } from '@/ui/figures';
import { useNewCompany } from '@/ui/load';
import { SectionPage, type Section, type SectionHandle } from '@/ui/tabs/SectionPage';
import type { DayPageProps } from '../dayPage';
import { Banners } from './Banners';
import { Business } from './Business';
import { Issues } from './Issues';
import { Marketing } from './marketing/Marketing';
import { Operation } from './Operation';
import { RatingCard } from './rating/RatingCard';
import { Todo } from './Todo';

const readMarketing = () => void MarketingStore.fetchMarketing();

/** Several sections show what waits for the company's decision. */
export function useMarketing() {
  // What whenIdle returns becomes the cleanup of the effect. The empty list limits this first read
  // to mounting; later reads come from the two hooks below.
  useEffect(() => whenIdle(readMarketing), []);
  useHeaderReload(readMarketing);
  useNewCompany(() => undefined, readMarketing);
}

/** The company's day on one page. */
export default observer(function OverviewPage({ date = Clock.today }: DayPageProps) {
  const page = useRef<SectionHandle>(null);
  useMarketing();
  // Depends on the date alone, so a change of the badge does not create the contents anew. The
  // scroll callback looks up page.current when pressed, by which time the ref is filled.
  const sections = useMemo(
    (): Section[] => [
      { key: 'business', title: 'Kinh doanh', content: <Business date={date} /> },
      { key: 'operation', title: 'Vận hành', content: <Operation date={date} /> },
      {
        key: 'todo',
        title: 'Việc cần làm',
        content: <Todo date={date} onCampaigns={() => page.current?.scrollTo('marketing')} />,
      },
      { key: 'issues', title: 'Sự cố nhà xe', content: <Issues date={date} /> },
      { key: 'marketing', title: 'Marketing', content: <Marketing /> },
      { key: 'banners', content: <Banners /> },
      { key: 'rating', title: 'Điểm đánh giá', content: <RatingCard date={date} /> },
    ],
    [date],
  );
  const hasBadge = waitingCampaigns(MarketingStore.waitingRegistrationDeals).size > 0;
  return (
    <SectionPage
      ref={page}
      sections={sections.map((section) => (section.key === 'todo' ? { ...section, hasBadge } : section))}
    />
  );
});
