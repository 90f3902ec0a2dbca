import { DateUtil } from '@/core/dates';
import { isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import { AppSession } from '@/core/session';
import { dateWindow } from '@/domain/company';
import type { DateWindow } from '@/domain/dates';

/** The dates that the user may look at. They move on with each day, also while the app stays open. */
export const calendarProps = (today = DateUtil.getCurrent()): DateWindow =>
  isGranted(Right.VIEW_ANY_DATE) ? {} : dateWindow(AppSession.systemConfig.searchRange ?? {}, today);
