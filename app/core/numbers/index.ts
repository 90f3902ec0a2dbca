export { FormatUtil } from './formatUtil';
export { NumberUtil } from './numberUtil';
export { changeOf, toPercent, UNKNOWN } from './rates';
