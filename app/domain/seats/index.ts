export {
  occupancy,
  placementRefusal,
  type GroupBy,
  type Occupancy,
  type OccupancyInput,
  type SeatCell,
  type SeatType,
} from './occupancy';
export { NO_SEAT, seatPlan, toMatrix, type PlannedFloor, type PlannedSeat, type SeatPlan } from './plan';
export { scanTicket, type ScanStep } from './scan';
export { compareSeats, SeatKeyUtil, type Seat } from './seatKey';
export {
  cellKey,
  goneTickets,
  heldSelection,
  isSelected,
  movingTicket,
  nothingSelected,
  seatMapBar,
  seatsToHold,
  selectedCells,
  selectedTickets,
  withoutTickets,
  type SeatMapBar,
  type SeatSelection,
  type SelectionMode,
  type TicketsOfTrip,
} from './selection';
export { longPressSeat, pressEmpty, tapSeat, type SeatEffect, type SeatMap, type SeatPress, type Step } from './steps';
export { isShown, stageView, stretchOnMove, stretchToShow, type StageView, type StopChoice } from './stretches';
export {
  addPicked,
  followedSelection,
  isPicked,
  isTicked,
  leadsWithTicket,
  nothingPicked,
  tickAll,
  tickedFree,
  tickedKeys,
  tickedTickets,
  tickSeat,
  withHeld,
  withoutMoved,
  type PickedSeat,
  type UnitSelection,
} from './unitSelection';
export { tapUnitSeat, type UnitEffect, type UnitStep } from './unitSteps';
