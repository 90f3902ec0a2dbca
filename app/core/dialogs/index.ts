export { askUser } from './askUser';
export {
  DialogAlertHolder,
  DropdownAlertHolder,
  Toast,
  type AlertButton,
  type AlertOptions,
  type Banner,
  type BannerType,
  type DialogHandle,
  type PressAction,
} from './holders';
