export { readIncidents, readPeriod } from './readPeriod';
