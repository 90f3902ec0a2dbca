export { openDashboard, type ChartKind } from './dashboards';
export { readChart, type ChartAnswer, type ChartQuestion } from './readChart';
export { readProfile } from './readProfile';
export { readReport, wholeDays } from './readReport';
