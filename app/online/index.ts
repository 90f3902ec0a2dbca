export { KWBSequencePicker, type OrderFilter } from './sequence';
