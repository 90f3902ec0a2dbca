export { isClosing, withoutTokens } from './address';
export { PageButtons } from './PageButtons';
export { PageFailed } from './PageFailed';
export { usePageHost } from './usePageHost';
export { useRotation } from './useRotation';
export { WebPage, type WebPageHandle } from './WebPage';
