export { HeaderAction } from './HeaderAction';
export { HeaderBack, renderHeaderBackImage } from './HeaderBackImage';
export { useScreen, type Navigation, type Screen, type ScreenProps } from './useScreen';
