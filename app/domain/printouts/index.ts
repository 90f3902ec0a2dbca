export { transitSlip } from './layouts/slip';
export { pageOn } from './page';
export { pageMessage, printingUser, ticketsToPrint } from './pageMessage';
export { receiptRows } from './receipts';
export type { Line, PaperPicture, Row, Span } from './rows';
export type { TicketPrintSettings, TransitPrintSettings } from './settings';
export { printedValues, type Printed, type PrintedSeat } from './values';
