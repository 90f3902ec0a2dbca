export { NotificationPopup } from './NotificationPopup';
export { UpdatePopup } from './UpdatePopup';
