export { bookingSheetBody, bookingSheetOf, type BookingSheet } from './bookingSheet';
export { driverAppBody, driverAppOf, type DriverApp, type DriverFlag } from './driverApp';
export { goodsBody, goodsOf, type Goods } from './goods';
export {
  addGroup,
  afterStep,
  changeGroup,
  inspectionBody,
  inspectionGroupsIn,
  inspectionSteps,
  isStepDone,
  laidOver,
  missingIn,
  noInspection,
  removeGroup,
  routeChoices,
  routesOf,
  shownGroup,
  turnInspection,
  type Inspection,
  type InspectionGroup,
  type InspectionRoute,
  type InspectionStep,
  type StoredGroup,
} from './inspection';
export { putInOrder, orderOf, shownGroups, turnGroup, type DisplayOrderItem, type GroupOrder } from './passengerGroups';
export { remindersBody, remindersOf, routeField, turnsRoutes, type Reminders } from './reminders';
