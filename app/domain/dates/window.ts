/** The days of the calendar that a company opens to its people; empty without a limit. */
export interface DateWindow {
  minDate?: string;
  maxDate?: string;
}

// Dates are texts "YYYY-MM-DD": in this form the order of the texts is the order of the days.

export function isBetweenDate(date?: string, window?: DateWindow): boolean {
  if (!date || !window?.minDate || !window.maxDate) return true;
  return window.minDate <= date && date <= window.maxDate;
}

/** Whether one may step to the day before. */
export function isPreviousDate(date?: string, window?: DateWindow): boolean {
  if (date && window?.maxDate && date > window.maxDate) return false;
  return !window?.minDate || (Boolean(date) && window.minDate < String(date));
}

/** Whether one may step to the day after. */
export function isNextDate(date?: string, window?: DateWindow): boolean {
  if (date && window?.minDate && date < window.minDate) return false;
  return !window?.maxDate || (Boolean(date) && String(date) < window.maxDate);
}
