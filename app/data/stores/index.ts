export { CompanyStore } from './companyStore';
export { EmployeeStore } from './employeeStore';
export { load, loadFlags, type LoadFlags, type Outcome } from './load';
export { MarketingStore, type DealRegistration } from './marketingStore';
export { NewsStore, type NewsFilter } from './newsStore';
export { AreaStore, displayArea, displayTransit, MemberStore, TemplateStore, VehicleStore } from './references';
export { SessionStore, type SessionChoice } from './sessionStore';
export { stopPointsIn, type StopPoint } from './stopPoints';
export { createStore } from './store';
export {
  paperReaders,
  type TicketInvoice,
  type TicketPapers,
  type TransferRequest,
  type TripInvoice,
} from './ticketPapers';
export { TicketStore, type TicketMode } from './ticketStore';
export { TripStore, type RouteGroup } from './tripStore';
export { keepUnchanged, unlessEqual } from './unchanged';
