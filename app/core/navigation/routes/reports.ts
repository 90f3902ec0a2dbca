import type { Screen } from './screen';

interface DayParam {
  /** Today unless given */
  date: string;
}

/** Reports. */
export interface ReportScreens {
  Dashboard: Screen;
  /** It answers with the message that the page of the report sends. */
  Report: Screen<object, string>;
  Overview: Screen<DayParam>;
  Sale: Screen<DayParam>;
}
