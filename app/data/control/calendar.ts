import { DateUtil } from '@/core/dates';
import { isGranted } from '@/core/permissions';
import { AppSession } from '@/core/session';
import { dateWindow } from '@/domain/company';
import type { DateWindow } from '@/domain/dates';

const SEES_ALL_DATES = '11124';

/** The dates that the user may look at. They move on with each day, also while the app stays open. */
export const calendarProps = (today = DateUtil.getCurrent()): DateWindow =>
  isGranted(SEES_ALL_DATES) ? {} : dateWindow(AppSession.systemConfig.searchRange ?? {}, today);
