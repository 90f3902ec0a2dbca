import { DateUtil } from '@/core/dates';
import { quiet, readReply, type CallFlags } from '@/core/http';
import { KWBOpx } from '@/core/services';
import { AppSession } from '@/core/session';
import { decisionEnd, type RegistrationRequest } from '@/domain/deals';
import { load, loadFlags } from './load';
import { createStore } from './store';

const fields = () => ({
  ...loadFlags(),
  /** The company's rating by its customers, out of 5; nothing until somebody has read it. */
  rvMainValue: undefined as number | undefined,
  /** The incident score of the present half month, in per cent; nothing until it is known. */
  totalPenaltyScore: undefined as number | undefined,
  /** Deals put forward for the company that it may still decide on, of all campaigns. */
  waitingRegistrationDeals: [] as readonly RegistrationRequest[],
  rejectedRegistrationDeals: [] as readonly RegistrationRequest[],
});

const isOpen = (request: RegistrationRequest) => decisionEnd(request) >= DateUtil.getUnix();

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
          ({ data }) => ((data?.data ?? []) as RegistrationRequest[]).filter(isOpen),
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
