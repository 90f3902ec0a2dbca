import type { DisplayOrderItem } from '@/domain/settings';
import type { Planned, Screen } from './screen';

/** What the menu opens. */
export interface MenuScreens {
  Setting: Screen;
  ChangePassword: Planned;
  Guide: Planned;
  GuideDetail: Planned;
  Rating: Planned;
  DriverSetting: Screen;
  SystemSetting: Screen;
  /** The groups of the drivers' passenger list; each change goes to "onUpdateEirDisplay". */
  EirSetting: Screen<{ displayOrderRule: readonly DisplayOrderItem[] }>;
  BookingSheetSetting: Screen;
  NotificationSetting: Screen;
  AccountSetting: Screen;
  CGXSetting: Screen;
  Passenger: Planned;
  PassengerInfo: Planned;
  PassengerNoti: Planned;
  Support: Planned;
}
