import { DateUtil } from '@/core/dates';
import { quiet, readReply, type CallFlags } from '@/core/http';
import { decisionEnd, type RegistrationRequest } from '@/domain/deals';
import { load, loadFlags } from './load';
import { readRequests } from './readRequests';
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

/** One that does not say until when waits all the same. */
const isOpen = (request: RegistrationRequest) => !(decisionEnd(request) < DateUtil.getUnix());

/** The company's part in the maker's promotions. */
export const MarketingStore = createStore(fields, {
  fetchMarketing(flags: CallFlags = quiet) {
    return load('marketing', {
      read: async () => readReply(await readRequests(flags), (requests) => requests.filter(isOpen)),
      write: (open) => {
        this.waitingRegistrationDeals = open.filter((deal) => deal.approval_status === 'waiting');
        this.rejectedRegistrationDeals = open.filter((deal) => deal.approval_status === 'rejected');
      },
      main: this,
    });
  },
});
