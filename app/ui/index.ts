export * from './basics';
export { EmptyState, failureText } from './emptyState';
export { KWBCan } from './gate/KWBCan';
export * from './inputs';
export * from './pickers';
export { KWBPrinter } from './printer';
export { KWBPieChart, KWBReadQRCode } from './seldomUsed';
export * from './sheets';
