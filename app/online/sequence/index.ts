export { KWBSequencePicker, type OrderFilter } from './KWBSequencePicker';
