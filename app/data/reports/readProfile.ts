import { quiet, readReply, type Reply } from '@/core/http';
import { shared } from '@/core/latest/shared';
import { KWBUser } from '@/core/services';
import { AppSession } from '@/core/session';
import { profileOf, type Profile } from '@/domain/reports';

/** What passengers think of the user's company. Several parts of a page show it. */
export function readProfile(): Promise<Reply<Profile>> {
  const { companyId } = AppSession.userInfo;
  return shared(`profile ${companyId}`, async () => {
    const asked = { companyId, where: { company_id: companyId }, request_id: 12345, platformType: 'ota' };
    return readReply(await KWBUser.getCompany(asked, quiet), ({ data }) => profileOf(data ?? {}));
  });
}
