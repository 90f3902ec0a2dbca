export { SalesChannel, type ApplyFor } from './channels';
export type { FareConfig, SeatGroup } from './configs';
export { discounted } from './discounts';
export { applicableFares, fareTable, type FareTable, type FareTableOptions } from './fareTable';
export { filterFareConfigs, type FareFilter } from './filter';
export { seatFares, type SeatFare } from './seatFares';
export type { DiscountedFare, SeatPrice } from './seatPrices';
