export { defaultCallingStatuses } from './callingStatuses';
export { parseTypeOfChart } from './chartTitles';
export { getKeyValueInString, readCompanyScript } from './companyScript';
export { parseStatusOfRequest } from './loginRequests';
export { dateWindow } from './dateWindow';
export { buildSystemConfig, type SettingsReplies } from './systemConfig';
export type * from './types';
