export { Pager, type Page } from './Pager';
export { useSight } from './sight';
export { TabBar } from './TabBar';
export { Tabs, type Tab } from './Tabs';
export { useRevealed } from './useRevealed';
