/*
 * Offers ready-made date ranges around a given day, dropping those that the window does not leave
 * room for. Day offsets become dates first, and the window checks then compare them as texts.
 */
import { DateUtil } from '@/core/dates';
import type { DateRange } from './choice';
import { isNextDate, isPreviousDate, type DateWindow } from './window';

/**
 * Without `to` a row is a single day: its toDate stays empty, and the filter checks fromDate
 * instead. For 2024-03-15, action_week_ago spans 2024-03-08 to 2024-03-14.
 */
const rows = [
  { title: 'action_today', from: 0 },
  { title: 'action_yesterday', from: -1 },
  { title: 'action_week_ago', from: -7, to: -1 },
  { title: 'action_half_month_ago', from: -15, to: -1 },
  { title: 'action_month_ago', from: -30, to: -1 },
  { title: 'action_week_next', from: 0, to: 7 },
] as const;

export interface QuickRange extends DateRange {
  title: (typeof rows)[number]['title'];
}

/** The ranges that people ask for most, as far as the company's calendar is open; today always is. */
export const quickRanges = (today: string, window?: DateWindow): QuickRange[] =>
  rows
    .map(({ title, from, ...end }) => ({
      title,
      fromDate: DateUtil.add(today, from, 'days'),
      toDate: 'to' in end ? DateUtil.add(today, end.to, 'days') : '',
    }))
    .filter(
      ({ title, fromDate, toDate }) =>
        title === 'action_today' || (isPreviousDate(fromDate, window) && isNextDate(toDate || fromDate, window)),
    );
