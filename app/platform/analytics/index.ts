export { analytics } from './collector';
export type { Analytics, RequestMetric } from './types';
