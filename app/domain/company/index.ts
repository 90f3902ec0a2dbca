export { defaultCallingStatuses } from './callingStatuses';
export { parseTypeOfChart } from './chartTitles';
export { getKeyValueInString, readCompanyScript } from './companyScript';
export { parseStatusOfRequest } from './loginRequests';
export { buildSystemConfig, type SettingsContext, type SettingsReplies } from './systemConfig';
export type * from './types';
