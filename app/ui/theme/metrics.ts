import { Dimensions, Platform } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { device } from '@/platform/device';

/** On a desk the app keeps a phone's shape: a column in the middle of the browser's window. */
const widest = Platform.OS === 'web' ? 480 : undefined;
const { width, height } = Dimensions.get('window');
/** A phone held on its side while the app starts is upright a moment later. */
const isLying = Platform.OS !== 'web' && !device.isTablet && width > height;
const heightScreen = isLying ? width : height;
const widthScreen = isLying ? height : Math.min(width, widest ?? width);
const insets = initialWindowMetrics?.insets ?? { top: 0, bottom: 0 };
const isIOS = Platform.OS === 'ios';
const hasNotch = isIOS && !device.isTablet && insets.bottom > 0;
const DYNAMIC_ISLAND = 59;
const EDGE = 15;

const offsetAboveKeyboard = () => {
  if (!hasNotch) return 64;
  return insets.top >= DYNAMIC_ISLAND ? 88 + EDGE : 88;
};

/** Sizes of the window as it was at the start, and the steps of the text sizes. */
export const metrics = {
  isTablet: device.isTablet,
  statusBar: insets.top,
  bottomSpace: hasNotch ? insets.bottom : EDGE,
  appBar: isIOS ? 44 : 56,
  keyboardVerticalOffset: offsetAboveKeyboard(),
  hasNotch,
  widest,
  widthScreen,
  /** The narrowest phones */
  isNarrow: widthScreen < 350,
  heightScreen,

  yottaLargeText: 38,
  zettaLargeText: 36,
  exaLargeText: 34,
  petaLargeText: 32,
  teraLargeText: 30,
  megaLargeText: 27,
  xxxLargeText: 25,
  xxLargeText: 23,
  xLargeText: 21,
  largeText: 19,
  mediumText: 17,
  normalText: 15,
  smallText: 13,
  tinyText: 11,
  atomText: 9,
  electronText: 7,
} as const;
