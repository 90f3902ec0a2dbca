export { Pager, type Page } from './Pager';
export { TabBar } from './TabBar';
export { Tabs, type Tab } from './Tabs';
