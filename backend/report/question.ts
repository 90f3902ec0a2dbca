import { list, text, type Fields } from '../http/fields';
import type { World } from '../world';

/** What a report is asked: the company, and what its numbered filters say. */
export interface Question {
  world: World;
  companyId: number;
  where: Fields;
}

/** Works out the rows of a report. */
export type Query = (question: Question) => readonly Fields[];

/** The first and the last day of a filter by time, "YYYY-MM-DD" each. Clients ask for whole days, always Vietnam's. */
export function daysOf(filter: unknown): readonly [from: string, to: string] {
  const [from = '', to = ''] = list(filter).map((moment) => text(moment).slice(0, 10));
  return [from, to];
}
