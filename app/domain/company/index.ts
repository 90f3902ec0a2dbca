export { defaultCallingStatuses } from './callingStatuses';
export { getKeyValueInString, readCompanyScript } from './companyScript';
export { buildSystemConfig, type SettingsContext, type SettingsReplies } from './systemConfig';
export type * from './types';
