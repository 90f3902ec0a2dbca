export { KWBSeat } from './KWBSeat';
export type { KWBSeatProps, SeatHandler } from './types';
