export * from './basics';
export { KWBCan } from './gate/KWBCan';
export { KWBPieChart } from './charts/KWBPieChart';
export * from './inputs';
export * from './pickers';
export * from './sheets';
