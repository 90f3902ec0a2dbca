import type { DisplayOrderItem } from '@/domain/settings';
import type { Endpoint, Nothing, Screen } from './screen';

/** A help article. Each of its parts may be missing. */
export interface GuideArticle {
  id?: string | number;
  /** Its name in the list, and the title above it. */
  text?: string;
  /** Its icon in the list, drawn when all four are there. */
  type?: string;
  name?: string;
  color?: string;
  size?: number;
  /** A film, and what it shows before it plays. */
  uri?: string;
  thumbnail?: string;
  title?: string;
  /** A rich text */
  content?: string;
}

/** What a company has for the passenger app of its own brand. */
export interface PassengerApp {
  /** The page with its statistics. */
  dashboard?: string;
  /** Two kinds of services that carry notices to its users; the first one goes first. */
  onesignal?: Endpoint & { appId: string; body?: object };
  firebase?: Endpoint;
  /** Keeps the pictures of notices. */
  imgbb?: Endpoint;
}

/** What the menu opens. */
export interface MenuScreens {
  Setting: Screen;
  /** It answers once the password was changed. */
  ChangePassword: Screen<Nothing, boolean>;
  Guide: Screen;
  GuideDetail: Screen<{ title: string; guide: GuideArticle }>;
  Rating: Screen;
  DriverSetting: Screen;
  SystemSetting: Screen;
  /** The groups of the drivers' passenger list; each change goes to "onUpdateEirDisplay". */
  EirSetting: Screen<{ displayOrderRule: readonly DisplayOrderItem[] }>;
  BookingSheetSetting: Screen;
  NotificationSetting: Screen;
  AccountSetting: Screen;
  CGXSetting: Screen;
  /** By user id, user name, or how user names begin or end. */
  Passenger: Screen<Record<string, PassengerApp>>;
  PassengerInfo: Screen;
  PassengerNoti: Screen<{ data: PassengerApp | null }>;
  /** With a screenshot as Base64 text, where it is kept, and who gets the message. */
  Support: Screen<{ uri: string; imgbb: Endpoint; slack: Endpoint }>;
}
