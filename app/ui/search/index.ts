export { SearchPage } from './SearchPage';
export { SearchTip } from './SearchTip';
