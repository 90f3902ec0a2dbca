export { startLive } from './live';
export { forgetPushToken, KWBPush } from './pushToken';
export { reloadOn } from './reloadOn';
