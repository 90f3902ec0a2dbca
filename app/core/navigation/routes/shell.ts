import type { Nothing, PageParam, Screen } from './screen';

/** The frame of the app, and pages that anybody may open. */
export interface ShellScreens {
  Home: Screen;
  ScanQRCode: Screen<Nothing, { value: string }>;
  Empty: Screen;
  Web: Screen<PageParam>;
  Test: Screen;
}
