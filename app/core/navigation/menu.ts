import type { Planned, Screen } from './screen';

/** What the menu opens. */
export interface MenuScreens {
  Setting: Screen;
  ChangePassword: Planned;
  Guide: Planned;
  GuideDetail: Planned;
  Rating: Planned;
  DriverSetting: Planned;
  SystemSetting: Planned;
  EirSetting: Planned;
  BookingSheetSetting: Planned;
  NotificationSetting: Planned;
  AccountSetting: Planned;
  CGXSetting: Planned;
  Passenger: Planned;
  PassengerInfo: Planned;
  PassengerNoti: Planned;
  Support: Planned;
}
