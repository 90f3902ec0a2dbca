/** Pulled down at its top, a list reads again: the `refreshControl` of every scroller. */
export { RefreshControl as PullToRefresh } from 'react-native';
