import { Dimensions, useWindowDimensions, type View } from 'react-native';
import { metrics } from '../theme';

export interface Size {
  width: number;
  height: number;
}

export interface Spot extends Size {
  x: number;
  y: number;
}

const within = ({ width, height }: Size): Size => ({ width: Math.min(width, metrics.widest ?? width), height });

/** The room above the screens. A browser's window may be wider. */
export const useFrame = () => within(useWindowDimensions());

/** Tells where a view stands within that room. */
export function locate(view: View | null, tell: (spot: Spot) => void) {
  view?.measureInWindow((x, y, width, height) => {
    const window = Dimensions.get('window');
    tell({ x: x - (window.width - within(window).width) / 2, y, width, height });
  });
}
