import { SectionPage } from '@/ui/tabs/SectionPage';
import type { DayPageProps } from '../pages';
import { Business } from './Business';

/** The company's day on one page. */
export default function OverviewPage({ date }: DayPageProps) {
  return <SectionPage sections={[{ key: 'business', title: 'Kinh doanh', content: <Business date={date} /> }]} />;
}
