export { defaultCallingStatuses } from './callingStatuses';
export { parseTypeOfChart } from './chartTitles';
export { getKeyValueInString, readCompanyScript } from './companyScript';
export { parseStatusOfRequest } from './loginRequests';
export { dateWindow } from './dateWindow';
export { bookingSheetIn, goodsIn, goodsSwitches, sheetSwitches, writtenSwitches } from './groups';
export { settingsIn, type Settings } from './replies';
export { buildSystemConfig, type SettingsReplies } from './systemConfig';
export type * from './types';
