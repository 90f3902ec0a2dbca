export { readProfile } from './readProfile';
export { readReport, wholeDays } from './readReport';
