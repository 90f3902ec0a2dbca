import { DateUtil } from '@/core/dates';
import type { TripRecord } from '@/domain/records';
import type { OnlineSeats } from './summary';

/** Who changed the sale to online customers, of which trip, and when. */
export interface AuditSource {
  company: string;
  user: string;
  trip: Pick<TripRecord, 'name' | 'date' | 'time'>;
  date: string;
  time: string;
}

/** The seats that are open and closed from now on, or whether the trip is on sale at all. */
export type OnlineChange = OnlineSeats | { isOn: boolean };

const source = 'PLQ';
const stateOf = (isOn: boolean) => (isOn ? 'Mở' : 'Tắt');

interface Content {
  title: string;
  heading: string;
  lines: readonly string[];
  /** Answers of the form that only this kind of change has. */
  entries: Readonly<Record<string, string>>;
}

function contentOf(change: OnlineChange): Content {
  if ('isOn' in change) {
    const state = stateOf(change.isOn);
    return {
      title: 'Mở/tắt bán online',
      heading: 'Trạng thái mới',
      lines: [`Trạng thái: ${state}`],
      entries: { 'entry.1000000011': state },
    };
  }
  const [open, locked] = [change.include.join(), change.exclude.join()];
  return {
    title: 'Mở/khóa ghế',
    heading: 'Vị trí mới',
    lines: [`Ghế mở: ${open}`, `Ghế khóa: ${locked}`],
    entries: { 'entry.1000000009': open, 'entry.1000000010': locked },
  };
}

const rule = '----------';
const headline = (text: string) => rule + text + rule;

export function auditMessage(change: OnlineChange, { company, user, trip }: AuditSource): string {
  const { title, heading, lines } = contentOf(change);
  return [
    headline(`${title} mới`),
    `NX: ${company}`,
    `Account: ${user}`,
    headline('Chi tiết'),
    `Chuyến: ${trip.name} - ${trip.time} - ${DateUtil.convertLocal(trip.date)}`,
    headline(heading),
    ...lines,
    `Source: ${source}`,
  ].join('\n');
}

/** The answers to the questions of a web form, by their numbers. */
export function auditForm(
  change: OnlineChange,
  { company, user, trip, date, time }: AuditSource,
): Readonly<Record<string, string>> {
  const { title, entries } = contentOf(change);
  return {
    'entry.1000000001': company,
    'entry.1000000002': user,
    'entry.1000000003': trip.name,
    'entry.1000000004': trip.time,
    'entry.1000000005': trip.date,
    'entry.1000000006': time,
    'entry.1000000007': date,
    'entry.1000000008': title,
    ...entries,
    'entry.1000000012': source,
  };
}
