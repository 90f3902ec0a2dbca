export * from './basics';
export { EmptyState, failureText } from './emptyState';
export { KWBCan } from './gate/KWBCan';
export { KWBPieChart } from './charts/KWBPieChart';
export * from './inputs';
export * from './pickers';
export { QRCode } from './qrCode';
export * from './sheets';
export * from './tripHeader';
