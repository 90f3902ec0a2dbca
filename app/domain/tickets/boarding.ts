import { BoardingStatus } from '@/domain/records';

/** The passenger may still board. */
export const isEnableBoarding = (status: unknown) => status === 0 || status === 4 || status === 5;

/** The passenger is on board, or has got off already. */
export const isEnableBoarded = (status: unknown) =>
  status === BoardingStatus.ABOARD || status === BoardingStatus.GOT_OFF;
