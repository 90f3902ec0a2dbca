import type { PageRequest } from '@/platform/webview';
import { mayCarryToken } from '@/core/http';
import { AppSession } from '@/core/session';

/** How an opener wants a page shown. */
export interface PageOptions {
  uri: string;
  /** Appends the user's access token, for pages of the configured services. */
  isToken: boolean;
  headers: Record<string, string>;
  incognito: boolean;
  /** Runs in every page once it has loaded. */
  javascript: string;
  /** Once a page's address holds this mark, `subdomain` takes the place of the mark and what follows it. */
  suffix: string;
  subdomain: string;
}

const DEFAULT_PAGE = process.env.EXPO_PUBLIC_HOME_PAGE ?? '';

const origin = () => (typeof location === 'undefined' ? undefined : location.href);

function isWebPage(address: string): boolean {
  const base = origin();
  if (!URL.canParse(address, base)) return false;
  return ['http:', 'https:'].includes(new URL(address, base).protocol);
}

/** What the web view is asked to load; nothing for an address that is no web page. */
export function requestOf(options: Partial<PageOptions>): PageRequest | undefined {
  const uri = options.uri || DEFAULT_PAGE;
  if (!isWebPage(uri)) return undefined;
  const token = options.isToken && mayCarryToken(uri) ? AppSession.userToken : '';
  return { uri: token ? `${uri}?token=${token}` : uri, headers: options.headers ?? {} };
}

export const isPdf = (address: string) => address.endsWith('.pdf');

/** A page leaves the app's screen by going to such an address. */
export const isClosing = (address: string) => address.includes('/close');

/** Where to go from the page that follows a sign-in. */
export function redirectOf(address: string, { suffix, subdomain }: Partial<PageOptions>): string | undefined {
  if (!suffix || !subdomain || !address.includes(suffix)) return undefined;
  return address.slice(0, address.indexOf(suffix)) + subdomain;
}

/** The address as others may see it: the user's tokens stay here, under whatever name the app sent them. */
export function withoutTokens(address: string): string {
  const { userToken, userRefresh } = AppSession;
  const secrets = new Set(
    [userToken, userRefresh].filter(Boolean).flatMap((token) => [token, encodeURIComponent(token)]),
  );
  const bare = address.replace(/([?&])[^?&#=]+=([^?&#]*)/g, (field, mark: string, value: string) =>
    secrets.has(value) ? mark : field,
  );
  if (bare === address) return address;
  return bare.replace(/([?&])[?&]+/g, '$1').replace(/[?&](?=#|$)/, '');
}
