export { MenuIconTab, NotificationIconTab, OverallIconTab } from './icons';
