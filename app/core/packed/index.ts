export { list, number, raw, record, remembered, text, type Codec, type RecordCodec } from './codec';
