export { FormatUtil } from './formatUtil';
export { NumberUtil } from './numberUtil';
