export { mayCarryToken, webAddress } from './addresses';
export { gapsIn, inBlocks, sentList } from './lists';
export { sendOutside } from './outside';
export { postOutside, publishPicture } from './posting';
export { refreshSession, type RefreshOutcome } from './refresh';
export { apart, ended, isInDoubt, readReply, together } from './replies';
export { send, tellFailure, tellUntilRead } from './send';
export { isSessionOver } from './sessionExpired';
export {
  dialogOnly,
  overlayOnly,
  quiet,
  unexpected,
  type CallFlags,
  type Failure,
  type FailureKind,
  type Reply,
  type Request,
} from './types';
