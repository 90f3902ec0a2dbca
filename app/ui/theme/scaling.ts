import { Platform } from 'react-native';
import { metrics } from './metrics';

/** The drawings were made for a window of this size. */
const BASE_WIDTH = 375;
const BASE_HEIGHT = 667;

const isFixed = Platform.OS === 'ios' && metrics.isTablet;

export const horizontalScale = (size: number) => (isFixed ? size : (metrics.widthScreen / BASE_WIDTH) * size);
export const verticalScale = (size: number) => (isFixed ? size : (metrics.heightScreen / BASE_HEIGHT) * size);
export const moderateScale = (size: number, factor = 0.5) => size + (horizontalScale(size) - size) * factor;
