import { DateUtil } from '@/core/dates';
import { quiet, readReply, type CallFlags } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { load, loadFlags } from './load';
import { createStore } from './store';

/** The company's registration for a promotion, as the service sends it. */
export interface DealRegistration extends Record<string, unknown> {
  id?: string | number;
  approval_status?: string;
  metadata?: { temp_data?: { campaign?: { endRegistrationDate?: string } & Record<string, unknown> } };
}

const fields = () => ({
  ...loadFlags(),
  /** The company's rating by its customers, out of 5; nothing until somebody has read it. */
  rvMainValue: undefined as number | undefined,
  /** The incident score of the present half month, in per cent; nothing until it is known. */
  totalPenaltyScore: undefined as number | undefined,
  waitingRegistrationDeals: [] as readonly DealRegistration[],
  rejectedRegistrationDeals: [] as readonly DealRegistration[],
});

function isOpen({ metadata }: DealRegistration): boolean {
  const end = metadata?.temp_data?.campaign?.endRegistrationDate;
  return Boolean(end) && DateUtil.unix(String(end), 'YYYY-MM-DD HH:mm:ss') >= DateUtil.getUnix();
}

/** The company's part in the maker's promotions. */
export const MarketingStore = createStore(fields, {
  fetchMarketing(flags: CallFlags = quiet) {
    return load('marketing', {
      read: async () => {
        const filters = {
          company_id: AppSession.userInfo.companyId,
          status: ['active'],
          approval_status: ['approved', 'waiting', 'rejected'],
          expired_at: { '>=': `${DateUtil.getPrevious(1, 'years')} 00:00:00` },
        };
        return readReply(
          await KWBOpx.getDealRegistration({ page_index: 1, page_size: 1000, filters }, flags),
          ({ data }) => ((data?.data ?? []) as DealRegistration[]).filter(isOpen),
        );
      },
      write: (open) => {
        this.waitingRegistrationDeals = open.filter((deal) => deal.approval_status === 'waiting');
        this.rejectedRegistrationDeals = open.filter((deal) => deal.approval_status === 'rejected');
      },
      main: this,
    });
  },
});
