import { AppSession } from '@/core/session';
import { AppEnvironment } from '@/core/settings';

/** The company's page of the report site, which signs the user in by the session's tokens. */
export function reportAddress(): string {
  const { userToken, userRefresh, userInfo } = AppSession;
  const members = {
    show_header: false,
    show_footer: false,
    iframe: true,
    source_type: 'OPX',
    access_token: userToken,
    refresh_token: userRefresh,
    company_id: userInfo.companyId,
  };
  const query = Object.entries(members).map(([name, value]) => `${name}=${value}`);
  return `${AppEnvironment.DYNAMIC_REPORT_URL}/report/${userInfo.companyId}?${query.join('&')}`;
}

const originOf = (address: string) => (URL.canParse(address) ? new URL(address).origin : undefined);

/** The report may lead to other sites. These tell the app nothing. */
export const isReportSite = (address: string) =>
  originOf(address) !== undefined && originOf(address) === originOf(AppEnvironment.DYNAMIC_REPORT_URL);
