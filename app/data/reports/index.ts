export { readReport, wholeDays } from './readReport';
