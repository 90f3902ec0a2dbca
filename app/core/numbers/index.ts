export { FormatUtil } from './formatUtil';
export { NumberUtil } from './numberUtil';
export { changeOf, toPercent } from './rates';
