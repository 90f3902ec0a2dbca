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
  const add = (fields: Record<string, string>) =>
    Object.entries(fields).forEach(([name, value]) => url.searchParams.set(name, value));

  add({ company_name: AppSession.userInfo.companyName ?? '', user_name: AppSession.userUsername, source: 'PLQ' });
  const admin = parse(AppEnvironment.SLX_ADMIN_URL);
  if (!admin || admin.origin !== url.origin || !mayCarryToken(link)) return url.href;
  add({
    access_token: AppSession.userToken,
    refresh_token: AppSession.userRefresh,
    expires_in: AppSession.userExpired,
    redirect_url: (url.origin + url.pathname).replace(AppEnvironment.SLX_ADMIN_URL, ''),
  });
  return `${AppEnvironment.SLX_ADMIN_URL}?${url.searchParams}`;
}
