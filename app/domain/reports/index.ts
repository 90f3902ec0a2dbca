export { numberIn, sumOf, type ReportRow } from './rows';
