export { Overlay, OverlayHost } from './OverlayHost';
export { useBackKey } from './useBackKey';
export { useKeyboardHeight } from './useKeyboardHeight';
