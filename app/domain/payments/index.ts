export { agentDebt, balanceRefusal, isPaidByAgent, type AgentBalance } from './agentBalance';
export { BANK_CODES } from './bankCodes';
export { shownAmount, toCurrency, typedAmount } from './moneyTyping';
export { NapasQR, type BankTransfer } from './napasQR';
export { offeredPayments } from './offered';
export { payerInfo, PaymentPayerUtil, PaymentTransferUtil, PaymentType, PaymentTypeUtil } from './paymentInfo';
export {
  buildPaymentInfo,
  buildPaymentType,
  buildStatus,
  isAgentDeposit,
  isAgentUser,
  ownPayer,
  ownPayment,
  type PayingUser,
  type TakenPayment,
} from './ticketPayment';
