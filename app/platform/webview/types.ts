import type { ReactElement, Ref } from 'react';

export interface PageRequest {
  uri: string;
  headers?: Record<string, string>;
}

export interface PageState {
  /** "" while a browser hides where the page is. */
  url: string;
  title: string;
  canGoBack: boolean;
  canGoForward: boolean;
}

export interface PageFailure {
  code: string;
  reason: string;
}

export interface WebViewHandle {
  goBack(): void;
  goForward(): void;
  reload(): void;
  /** Runs a script in the page now shown. */
  inject(script: string): void;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  source: PageRequest;
  /** Keeps nothing of what the page stores. */
  incognito?: boolean;
  /** The scheme of what is around the page. A browser tells it to the page; on phones this is the system's. */
  scheme?: 'light' | 'dark';
  /** Runs in every page once it has loaded. */
  javascript?: string;
  onState?: (state: PageState) => void;
  /** `from` is the address, or at least the site, of the page that speaks. */
  onMessage?: (message: string, from: string) => void;
  /** Stands in place of a page that did not load. */
  renderFailure?: (failure: PageFailure) => ReactElement;
}
