export { KWBHelper } from './application';
export { KWBFetch, storeUserInfo } from './profile';
export { CacheManager } from './remoteSwitches';
export { startSession, type StartQuestions } from './start';
