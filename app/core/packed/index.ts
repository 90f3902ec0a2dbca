export { list, number, raw, record, text, type Codec, type RecordCodec } from './codec';
