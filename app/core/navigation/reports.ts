import type { Planned } from './screen';

/** Reports. */
export interface ReportScreens {
  Dashboard: Planned;
  Report: Planned;
  Overview: Planned;
  Sale: Planned;
}
