export { KWBSeat, type KWBSeatProps } from './seat';
export { KWBSessionPicker } from './session';
