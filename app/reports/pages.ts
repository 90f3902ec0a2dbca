import type { ComponentType } from 'react';
import { Right } from '@/core/rights';
import type { TextKey } from '@/core/texts';
import { later } from '@/ui/screen';
import type { DayPageProps } from './dayPage';

interface PageRow {
  key: string;
  title: TextKey;
  Page: ComponentType<DayPageProps>;
  /** Without it the page does not open as a screen. */
  right?: Right;
}

/** The pages of the home tab, in their order. Each is a screen of its own too. */
export const pages: readonly PageRow[] = [
  { key: 'Overview', title: 'screen_overview', Page: later(() => import('./overview/OverviewPage')) },
  { key: 'Sale', title: 'screen_sale', Page: later(() => import('./sale/SalePage')) },
  {
    key: 'Dashboard',
    title: 'screen_dashboard',
    Page: later(() => import('./dashboard/DashboardPage')),
    right: Right.VIEW_OVERVIEW,
  },
];
