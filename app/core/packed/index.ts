export { list, number, raw, record, remembered, text, type Codec, type Packed, type RecordCodec } from './codec';
