export { Backdrop } from './Backdrop';
export { pressBackKey } from './backKeys';
export { locate, useFrame, type Size, type Spot } from './frame';
export { Overlay, OverlayHost } from './OverlayHost';
export { isCovered, nextSurface, surfaceNow, useSurface } from './surface';
export { useBackKey } from './useBackKey';
export { useKeyboardLift } from './useKeyboardLift';
export { useKeyboardTop } from './useKeyboardTop';
export { useOnLeave } from './useOnLeave';
