import type { Screen } from './screen';

interface DayParam {
  /** Today unless given */
  date: string;
}

/** Reports. */
export interface ReportScreens {
  Dashboard: Screen;
  /** Whoever asks for the report gets the message that its page sends. */
  Report: Screen<object, string>;
  Overview: Screen<DayParam>;
  Sale: Screen<DayParam>;
}
