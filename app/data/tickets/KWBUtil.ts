import { AppSession } from '@/core/session';
import { getBoardingStatusWithCalling, getCallingStatusWithBoarding } from '@/domain/tickets';
import { buildParamTrip } from '@/domain/trips';
import { toDiagram } from './lookUp';

/** The rules of the trade that ask for values of the session, with these handed in. All others are called in `domain`. */
export const KWBUtil = {
  toDiagram,
  buildParamTrip: (trip: Parameters<typeof buildParamTrip>[0]) =>
    buildParamTrip(trip, AppSession.userInfo.companyId ?? ''),
  getCallingStatusWithBoarding: () => getCallingStatusWithBoarding(AppSession.systemConfig.callingStatuses ?? []),
  getBoardingStatusWithCalling: (callingStatus: number) =>
    getBoardingStatusWithCalling(callingStatus, AppSession.systemConfig.boardingStatuses ?? {}),
};
