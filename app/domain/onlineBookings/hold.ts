const MINUTE = 60;
const HOUR = 3600;
const DAY = 24 * HOUR;

/** How much of a hold is left. */
export interface TimeLeft {
  /** Two digits, when there are whole days. */
  days?: string;
  /** "HH:mm:ss" */
  clock: string;
  urgency: 'over' | 'today' | 'soon' | 'later';
}

const two = (value: number) => String(Math.floor(value)).padStart(2, '0');

function urgencyOf(seconds: number): TimeLeft['urgency'] {
  if (seconds <= 0) return 'over';
  if (seconds <= 8 * HOUR) return 'today';
  return seconds <= DAY ? 'soon' : 'later';
}

/** Until when the office may confirm a booking, in Unix seconds. */
export const holdEnd = ({ createdAt }: { createdAt: number }, minutes: number) => createdAt + minutes * MINUTE;

export function timeLeft(end: number, now: number): TimeLeft {
  const seconds = Math.max(0, end - now) || 0;
  const clock = [(seconds / HOUR) % 24, (seconds / MINUTE) % 60, seconds % 60].map(two).join(':');
  return { clock, urgency: urgencyOf(seconds), ...(seconds >= DAY && { days: two(seconds / DAY) }) };
}
