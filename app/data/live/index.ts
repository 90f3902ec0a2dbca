export { startLive } from './live';
export { forgetPushToken, KWBPush } from './pushToken';
