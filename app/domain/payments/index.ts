export { agentDebt, balanceRefusal, type AgentBalance } from './agentBalance';
export { BANK_CODES } from './bankCodes';
export { eTicketFormOf, isETicketTrip } from './eTicketForms';
export { isPublished, movedETicket, newETicket, type Buyer, type TicketInvoice, type TicketWorth } from './eTickets';
export {
  convertFieldsToObject,
  findRouteAreaByStopPointId,
  getPublishInvoiceFields,
  replaceTemplateName,
} from './invoiceNames';
export { shownAmount, toCurrency, typedAmount } from './moneyTyping';
export { NapasQR, type BankTransfer } from './napasQR';
export { offeredPayments } from './offered';
export { payerInfo, PaymentPayerUtil, PaymentTransferUtil, PaymentType, PaymentTypeUtil } from './paymentInfo';
export {
  buildPaymentInfo,
  buildPaymentType,
  buildStatus,
  isAgentUser,
  ownPayment,
  type PayingUser,
  type TakenPayment,
} from './ticketPayment';
