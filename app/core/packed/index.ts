export {
  list,
  number,
  packedIn,
  partsOf,
  raw,
  record,
  remembered,
  text,
  type Codec,
  type Packed,
  type RecordCodec,
} from './codec';
