export { KWBSeat, type KWBSeatProps } from './seat';
