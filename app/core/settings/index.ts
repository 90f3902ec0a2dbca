export { AppConstants } from './constants';
export {
  AppEnvironment,
  accountsWithoutBanner,
  loginBanners,
  tokenAddresses,
  wholeAddress,
  widePrintPages,
  type LoginBanner,
} from './environment';
export { NotificationCategory, NotificationType, ServiceCode } from './codes';
