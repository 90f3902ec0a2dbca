import { Dimensions, Platform } from 'react-native';
import { initialWindowMetrics, type EdgeInsets, type Metrics } from 'react-native-safe-area-context';
import { device } from '@/platform/device';

/** On a desk the app keeps a phone's shape: a column in the middle of the browser's window. */
const widest = Platform.OS === 'web' ? 480 : undefined;
const { width, height } = Dimensions.get('window');
/** A phone held on its side while the app starts is upright a moment later. */
const isLying = Platform.OS !== 'web' && !device.isTablet && width > height;
const heightScreen = isLying ? width : height;
const widthScreen = isLying ? height : Math.min(width, widest ?? width);
const isIOS = Platform.OS === 'ios';
const DYNAMIC_ISLAND = 59;
const EDGE = 15;

/** A start without a window has measured nothing. */
export const windowMetrics: Metrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, width, height },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
let { insets } = windowMetrics;

/** What the first screen finds, where the start has found nothing. */
export function noteInsets(found: EdgeInsets) {
  if (!initialWindowMetrics) insets = found;
}

/** Sizes of the window as it was when the first screen was drawn, and the steps of the text sizes. */
export const metrics = {
  isTablet: device.isTablet,
  get statusBar() {
    return insets.top;
  },
  get hasNotch() {
    return isIOS && !device.isTablet && insets.bottom > 0;
  },
  get bottomSpace() {
    return metrics.hasNotch ? insets.bottom : EDGE;
  },
  get keyboardVerticalOffset() {
    if (!metrics.hasNotch) return 64;
    return insets.top >= DYNAMIC_ISLAND ? 88 + EDGE : 88;
  },
  appBar: isIOS ? 44 : 56,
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
