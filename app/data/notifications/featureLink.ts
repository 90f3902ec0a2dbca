import { mayCarryToken } from '@/core/http';
import { AppSession } from '@/core/session';
import { AppEnvironment } from '@/core/settings';

const parse = (address: string) => {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
};

/**
 * The page of a new feature. The sales web admin gets the user's tokens and the way to the page; every other address
 * learns only who comes.
 */
export function featureLink(link: string): string {
  const url = parse(link);
  if (!url) return link;
  const who = { company_name: AppSession.userInfo.companyName ?? '', user_name: AppSession.userUsername, source: 'PLQ' };
  const admin = parse(AppEnvironment.SLX_ADMIN_URL);
  if (!admin || admin.origin !== url.origin || !mayCarryToken(link)) {
    Object.entries(who).forEach(([name, value]) => url.searchParams.set(name, value));
    return url.href;
  }
  const query = new URLSearchParams({
    ...Object.fromEntries(url.searchParams),
    ...who,
    access_token: AppSession.userToken,
    refresh_token: AppSession.userRefresh,
    expires_in: AppSession.userExpired,
    redirect_url: (url.origin + url.pathname).replace(AppEnvironment.SLX_ADMIN_URL, ''),
  });
  return `${AppEnvironment.SLX_ADMIN_URL}?${query}`;
}
