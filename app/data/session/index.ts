export { KWBFetch, storeUserInfo } from '@/data/sync';
export { KWBHelper } from './application';
export { CacheManager } from './remoteSwitches';
export { startSession, type StartQuestions } from './start';
