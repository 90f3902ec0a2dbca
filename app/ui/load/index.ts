export { atOnce } from './atOnce';
export { BusyOverlay } from './BusyOverlay';
export { LoadedList } from './LoadedList';
export { loadedOf } from './loadedOf';
export { Loading } from './Loading';
export { PullToRefresh } from './PullToRefresh';
export { StaleNotice } from './StaleNotice';
export { useLoad, type Loaded } from './useLoad';
export { useNewCompany } from './useNewCompany';
