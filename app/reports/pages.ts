import type { ComponentType } from 'react';
import type { TextKey } from '@/core/texts';
import { later } from '@/ui/screen';

export interface DayPageProps {
  /** The day shown; without it, the one that it is when the page reads. */
  date?: string;
}

interface PageRow {
  key: string;
  title: TextKey;
  Page: ComponentType<DayPageProps>;
}

/** The pages of the home tab, in their order. Each is a screen of its own too. */
export const pages: readonly PageRow[] = [
  { key: 'Overview', title: 'screen_overview', Page: later(() => import('./overview/OverviewPage')) },
];
