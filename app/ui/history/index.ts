export { changesIn, type HistoryEntry, type HistoryRow } from './changes';
export { HistoryList } from './HistoryList';
