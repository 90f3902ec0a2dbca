import { later } from '../later';

export type { PageFailure, PageRequest, PageState, WebViewHandle, WebViewProps } from './types';

/** Loaded when the first page is shown. */
export const WebView = later(() => import('./FrameWebView'));
