export { ImagePopup } from './ImagePopup';
export { NewCallingStatusPopup } from './NewCallingStatusPopup';
export { NotificationPopup } from './NotificationPopup';
export { UpdatePopup } from './UpdatePopup';
