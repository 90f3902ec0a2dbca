import { lazy } from 'react';

export type { PageFailure, PageRequest, PageState, WebViewHandle, WebViewProps } from './types';

/** Loaded when the first page is shown. */
export const WebView = lazy(() => import('./FrameWebView'));
