export { appStyles } from './appStyles';
export { colors, hexToRGBA } from './colors';
export { blend, contrast, inkOn, isFaint, LOCKED, readableOn } from './contrast';
export { fonts } from './fonts';
export { metrics, noteInsets, windowMetrics } from './metrics';
export { horizontalScale, moderateScale, verticalScale } from './scaling';
export { SchemeContext, useScheme } from './scheme';
export { useColors } from './useColors';
export {
  darkTheme,
  helpers,
  lightTheme,
  type ColorKey,
  type FragmentKey,
  type Scheme,
  type Theme,
  type ThemeKey,
} from './themes';
