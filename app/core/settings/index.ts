export { AppConstants } from './constants';
export {
  AppEnvironment,
  accountsWithoutBanner,
  bannerSheet,
  guidePages,
  loginBanners,
  testAccountSuffix,
  tokenAddresses,
  wholeAddress,
  widePrintPages,
  type LoginBanner,
} from './environment';
export { NotificationCategory, NotificationType, ServiceCode } from './codes';
