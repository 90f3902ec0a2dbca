export { KWBFetch, storeUserInfo } from '@/data/sync';
export { KWBHelper } from './application';
export { openOnMap, showOnMap, usualGrouping, WaitingForMap, type MapRequest } from './openOnMap';
export { openSessionTrip, type SessionTrip, type WantedTrip } from './openTrip';
export { CacheManager } from './remoteSwitches';
export { startSession, type StartQuestions } from './start';
