export * from './basics';
export { KWBCan } from './gate/KWBCan';
export * from './inputs';
export * from './sheets';
