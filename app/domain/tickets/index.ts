export { foreignTo, maskedFor, seesNoCustomers, type TicketAbility, type TicketUser } from './access';
export {
  agentAmounts,
  agentSeat,
  collectedFor,
  isUnpriced,
  pricePreview,
  type AgentAmounts,
  type AgentSeat,
  type PayingAgent,
} from './agentPrice';
export { boardTickets, cancelTickets, confirmTickets, startAdding, startMoving } from './actions';
export { isEnableBoarded, isEnableBoarding } from './boarding';
export { inTripUnit, onSeatMap, ticketButtons, type ButtonPlace, type ButtonRules, type TicketButton } from './buttons';
export {
  boardingFields,
  calledWith,
  callingChoices,
  callingStatusOf,
  getBoardingStatusWithCalling,
  getCallingStatusWithBoarding,
  recordCall,
  type CalledTicket,
} from './calls';
export { cancelWrite, freeingWrites, type CancelContext } from './cancelling';
export {
  cardLook,
  toColor,
  type CardLook,
  type Coloured,
  type Scheme,
  type SeatPalette,
  type SeatStyle,
} from './colours';
export { eTicketAfterMove, eTicketAfterRestore, type InvoicedTicket } from './eTickets';
export { calculatorFinalFare, couponShare, type FareParts } from './finalFare';
export {
  bookingRefusal,
  cancelRefusal,
  isCancelledTrip,
  isClosedTo,
  isHeld,
  isOpenDate,
  isPaid,
  isRestorable,
  isSoldByMaker,
  moveRefusal,
} from './gates';
export { heldTickets, holdBody, stretchToHold, type Stretch } from './hold';
export { foundTickets, getCode, ticketQuery, tripQuery, type LookUp } from './lookUp';
export {
  displayedMarks,
  displayFlags,
  isDisplayed,
  layoutInForce,
  ticketElements,
  type DisplayFlags,
  type LayoutNode,
  type TicketElement,
} from './layout';
export { arrivalRefusal, journeyFields, moveEntry, type Destination } from './move';
export { wayRefusal, type SellerWay } from './needs';
export { refuse } from './outcomes';
export type { FollowUp, Outcome, Refusal, RefusalText, Selection, TicketEntry, TripState, Write } from './outcomes';
export { isPrinted, printTickets, reopenPrinting, type PrintRules } from './printing';
export { restoreEntries } from './restore';
export { toResult } from './searchResults';
export { ticketViews, type TicketMark, type TicketView } from './view';
export { isWritten } from './written';
