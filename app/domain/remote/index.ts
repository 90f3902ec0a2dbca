export { popupToShow, type Popup, type PopupButton } from './popups';
