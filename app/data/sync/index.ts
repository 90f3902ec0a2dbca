export { LocationUtil } from './location';
export { chosenCompany, KWBFetch, storeUserInfo, type CompanyChoice } from './profile';
export { KWBSync, KWBSyncHandler } from './schedule';
