/*
 * Shows the rating sections on a page of their own, with REFRESH_RANKING as the reload event for
 * what lies below the context. The sections take no date, so one constant list serves every
 * render.
 */
import { SectionPage } from '@/ui/tabs/SectionPage';
import { Guide } from './Guide';
import { Issues } from './Issues';
import { useMarketing } from './OverviewPage';
import { KeyFigures } from './rating/RatingCard';
import { Statistic } from './rating/Statistic';
import { ReloadContext } from '@/ui/figures';

const sections = [
  { key: 'figures', title: 'Chỉ số quan trọng', content: <KeyFigures /> },
  { key: 'statistic', title: 'Thống kê đánh giá', content: <Statistic /> },
  { key: 'issues', title: 'Sự cố nhà xe', content: <Issues /> },
  { key: 'guide', title: 'Cải thiện đánh giá', content: <Guide /> },
];

function Sections() {
  // Has to run below the ReloadContext provider: called in RatingPage itself, the hook would see
  // the context from outside.
  useMarketing();
  return <SectionPage sections={sections} />;
}

/** What passengers think of the company today, and what makes them think better of it. */
export const RatingPage = () => (
  <ReloadContext value="REFRESH_RANKING">
    <Sections />
  </ReloadContext>
);
