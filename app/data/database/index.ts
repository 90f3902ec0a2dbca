export { KWBDatabase, type WriteOutcome } from './database';
export { PaymentHandler } from './payments';
export {
  AgentHandler,
  AreaHandler,
  CompanyHandler,
  MemberHandler,
  OfficeHandler,
  ReasonHandler,
  TemplateHandler,
  VehicleHandler,
} from './readers';
export type { TableName, Tables } from './schemas';
export { ServiceHandler } from './services';
