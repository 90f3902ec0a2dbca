import type { PageRequest } from '@/platform/webview';
import { mayCarryToken, webAddress } from '@/core/http';
import type { ParamOf } from '@/core/navigation';
import { AppSession } from '@/core/session';

const DEFAULT_PAGE = process.env.EXPO_PUBLIC_HOME_PAGE ?? '';

const origin = () => (typeof location === 'undefined' ? undefined : location.href);

/** What the web view is asked to load; nothing for an address that is no web page. */
export function requestOf(options: ParamOf<'Web'>): PageRequest | undefined {
  const uri = webAddress(options.uri || DEFAULT_PAGE, origin());
  if (!uri) return undefined;
  const token = options.isToken && mayCarryToken(uri) ? AppSession.userToken : '';
  return { uri: token ? `${uri}?token=${token}` : uri, headers: options.headers ?? {} };
}

export const isPdf = (address: string) => address.endsWith('.pdf');

/** A page leaves the app's screen by going to such an address. */
export const isClosing = (address: string) => address.includes('/close');

/** Where to go from the page that follows a sign-in. Whoever names the mark could make a script of the address. */
export function redirectOf(address: string, { suffix, subdomain }: ParamOf<'Web'>): string | undefined {
  if (!suffix || !subdomain || !address.includes(suffix)) return undefined;
  return webAddress(address.slice(0, address.indexOf(suffix)) + subdomain);
}

/** In this field the web admin takes the user's name and password. */
const SIGN_IN = 'hash';

/** The address as others may see it: the user's tokens stay here, under whatever name the app sent them. */
export function withoutTokens(address: string): string {
  const { userToken, userRefresh } = AppSession;
  const secrets = new Set(
    [userToken, userRefresh].filter(Boolean).flatMap((token) => [token, encodeURIComponent(token)]),
  );
  const isOwn = mayCarryToken(address);
  const bare = address.replace(/([?&])([^?&#=]+)=([^?&#]*)/g, (field, mark: string, name: string, value: string) =>
    secrets.has(value) || (isOwn && name === SIGN_IN) ? mark : field,
  );
  if (bare === address) return address;
  return bare.replace(/([?&])[?&]+/g, '$1').replace(/[?&](?=#|$)/, '');
}
