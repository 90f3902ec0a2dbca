export { displayArea, displayTransit, writeArea, type Area } from './areas';
export { contactInfo } from './contacts';
export { CustomerInfoUtil, customerInfo, placeInfo } from './customers';
export { getFares, writeFares, type Fare, type GroupFare } from './fares';
export { RouteInfoUtil, type Stage, type Stop } from './routes';
export {
  SeatTemplateInfoUtil,
  type Diagram,
  type DiagramFloor,
  type DiagramHeader,
  type DiagramSeat,
} from './seatTemplates';
export { getSerialRanges } from './serials';
export { VehicleInfoUtil, vehicleInfo } from './vehicles';
