import { Platform } from 'react-native';
import { metrics } from '../theme';

const LEAST = 266;

/** How much of the window a long sheet may take: less on a tall phone, where the top is out of reach. */
export function largestShare(window: { width: number; height: number; isAndroid: boolean }) {
  const { width, height, isAndroid } = window;
  if (height < 1.8 * width) return 0.65;
  return isAndroid ? 0.57 : 0.55;
}

/** The height of sheets that need room. */
export const longestSheet =
  metrics.heightScreen *
  largestShare({
    width: metrics.widthScreen,
    height: metrics.heightScreen,
    isAndroid: Platform.OS === 'android',
  });

/** As high as its rows, but neither tiny nor beyond reach. */
export function sheetHeight(rows: number, rowHeight = 55, most = longestSheet): number {
  const wanted = rows * rowHeight;
  return wanted < LEAST ? LEAST : Math.min(wanted, most);
}
