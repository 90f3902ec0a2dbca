import type { ComponentType } from 'react';
import { isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import type { TextKey } from '@/core/texts';
import { MenuIconTab, NotificationIconTab, OverallIconTab } from '@/menu/marks';
import { KWBIcon } from '@/ui';
import { later, type ScreenProps } from '@/ui/screen';

export interface TabIconProps {
  color: string;
}

export interface Tab {
  route: string;
  title: TextKey;
  icon: ComponentType<TabIconProps>;
  screen: ComponentType<ScreenProps>;
}

const icon =
  (name: string, type: 'ionicon' | 'material-community' = 'ionicon') =>
  ({ color }: TabIconProps) => <KWBIcon type={type} name={name} size={20} color={color} />;

const tab = {
  booking: {
    route: 'Booking',
    title: 'screen_booking',
    icon: icon('calendar-outline'),
    screen: later(() => import('./Booking')),
  },
  seatMap: {
    route: 'TripDiagram',
    title: 'screen_trip_diagram',
    icon: icon('apps-outline'),
    screen: later(() => import('@/seatMap')),
  },
  online: {
    route: 'Online',
    title: 'screen_online',
    icon: icon('ticket-confirmation-outline', 'material-community'),
    screen: later(() => import('@/online/Online')),
  },
  operator: {
    route: 'Operator',
    title: 'screen_operator',
    icon: icon('bus-outline'),
    screen: later(() => import('@/boards/Operator')),
  },
  report: {
    route: 'Report',
    title: 'screen_report',
    icon: icon('reader-outline'),
    screen: later(() => import('@/reports/web/Report')),
  },
  overall: {
    route: 'Overall',
    title: 'screen_overall',
    icon: OverallIconTab,
    screen: later(() => import('@/reports/Overall')),
  },
  notification: {
    route: 'Notification',
    title: 'screen_notification',
    icon: NotificationIconTab,
    screen: later(() => import('@/menu/notices/Notification')),
  },
  menu: {
    route: 'Menu',
    title: 'screen_menu',
    icon: MenuIconTab,
    screen: later(() => import('@/menu')),
  },
} satisfies Record<string, Tab>;

/** Until the session is restored: the start of the session beside what needs no rights. */
export const startTabs: readonly Tab[] = [tab.booking, tab.notification, tab.menu];

/** The bar holds six at most: the report gives way when both the online and the operator tab are there. */
export function permittedTabs(): readonly Tab[] {
  const online = isGranted(Right.ANSWER_ONLINE_BOOKINGS);
  const operator = isGranted(Right.OPEN_BOARD) || isGranted(Right.OPEN_BOARD_AS_DISPATCHER);
  const shown: [Tab, boolean][] = [
    [tab.seatMap, true],
    [tab.online, online],
    [tab.operator, operator],
    [tab.report, isGranted(Right.VIEW_REPORTS) && !(online && operator)],
    [tab.overall, isGranted(Right.VIEW_OVERVIEW)],
    [tab.notification, true],
    [tab.menu, true],
  ];
  return shown.flatMap(([candidate, isShown]) => (isShown ? [candidate] : []));
}
