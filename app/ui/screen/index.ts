export { Failed } from './Failed';
export { answerFrom, goBackFrom } from './goBackFrom';
export { HeaderAction } from './HeaderAction';
export { HeaderBack, renderHeaderBackImage } from './HeaderBackImage';
export { HeaderButton } from './HeaderButton';
export { later } from './later';
export { useCatchUp } from './useCatchUp';
export { useReturn } from './useReturn';
export { useScreen, type Navigation, type Screen, type ScreenProps } from './useScreen';
