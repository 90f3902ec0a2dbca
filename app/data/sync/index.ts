export { enterCompany, storeUserInfo } from './company';
export { LocationUtil } from './location';
export { chosenCompany, KWBFetch, type CompanyChoice } from './profile';
export { KWBSync, KWBSyncHandler } from './schedule';
