const MINUTE = 60_000;
/** In minutes */
const RECENT = 240;

const minuteOf = (instant: number) => Math.floor(instant / MINUTE);

/** Minutes since something was sent today; below 0 for other days, and for what the device's clock calls the future. */
export function ageOf(sentAt: number, now: number): number {
  const midnight = new Date(now).setHours(0, 0, 0, 0);
  return sentAt >= midnight ? minuteOf(now) - minuteOf(sentAt) : -1;
}

/** What was sent within the last four hours, and today, stands apart from everything before. */
export function splitByAge<Sent extends { sentAt: number }>(notices: readonly Sent[], now: number) {
  const recent = notices.filter(({ sentAt }) => {
    const age = ageOf(sentAt, now);
    return age >= 0 && age <= RECENT;
  });
  const isRecent = new Set(recent);
  return { recent, earlier: notices.filter((notice) => !isRecent.has(notice)) };
}

export interface Age {
  unit: 'minutes' | 'hours';
  count: number;
}

const inWords = (age: number, lastMinute: number): Age =>
  age <= lastMinute ? { unit: 'minutes', count: age } : { unit: 'hours', count: Math.floor(age / 60) };

/** How a notice tells its age. Nothing: it names the time at which it was sent. */
export const noticeAge = (age: number) => (age >= 0 ? inWords(age, 60) : undefined);
/** An announcement tells the first minute and the full hour in another way. */
export const announcementAge = (age: number) => (age >= 1 ? inWords(age, 59) : undefined);
