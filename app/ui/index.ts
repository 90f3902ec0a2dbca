// A browser loads all this before the first screen. Charts, QR codes and the scanner, which few screens use, are
// imported from their folders.
export * from './basics';
export { EmptyState, failureText } from './emptyState';
export { KWBCan } from './gate/KWBCan';
export * from './inputs';
export * from './pickers';
export * from './sheets';
export * from './tripHeader';
