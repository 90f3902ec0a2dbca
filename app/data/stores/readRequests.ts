import { DateUtil } from '@/core/dates';
import { readReply, sentList, type CallFlags, type Reply } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { KWBConverter } from '@/data/records';
import type { RegistrationRequest } from '@/domain/deals';

/** What was put forward for the company within a year, whatever it decided. */
export async function readRequests(flags: CallFlags): Promise<Reply<readonly RegistrationRequest[]>> {
  const filters = {
    company_id: AppSession.userInfo.companyId,
    status: ['active'],
    approval_status: ['approved', 'waiting', 'rejected'],
    expired_at: { '>=': `${DateUtil.getPrevious(1, 'years')} 00:00:00` },
  };
  return readReply(await KWBOpx.getDealRegistration({ page_index: 1, page_size: 1000, filters }, flags), ({ data }) =>
    KWBConverter.convertRegistrationRequests(sentList(data?.data ?? [])),
  );
}
