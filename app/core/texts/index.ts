export { alertText } from './alertText';
export { I18n } from './i18n';
export { fill, remoteText, strings, type TextKey } from './strings';
