export { SearchTip } from './SearchTip';
