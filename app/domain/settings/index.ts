export type { DisplayOrderItem } from './passengerGroups';
