import { DateUtil } from '@/core/dates';
import type { Reply } from '@/core/http';
import { getPreviousPeriod } from '@/domain/dates';
import type { PeriodScore } from '@/domain/quality';
import { readContact, type Contact } from './readContact';
import { readPeriod } from './readPeriod';

/** The half month that holds a day, and the one before it: each may have failed alone. */
export interface Scores {
  current: Reply<PeriodScore>;
  past: Reply<PeriodScore>;
}

const arrived = <Data>(data: Data): Reply<Data> => ({ ok: true, status: 200, data });

async function scoresAt(date: string): Promise<Scores> {
  const [current, past] = await Promise.all([readPeriod(date), readPeriod(getPreviousPeriod(date).fromDate)]);
  return { current, past };
}

export const readScores = async (date: string) => arrived(await scoresAt(date));

/** How the company stands on the day that it is by then. */
export interface Standing extends Scores {
  today: string;
  contact?: Contact;
}

export async function readStanding(): Promise<Reply<Standing>> {
  const today = DateUtil.getCurrent();
  const [reply, scores] = await Promise.all([readContact(), scoresAt(today)]);
  return arrived({ today, ...scores, contact: reply.ok ? reply.data.contact : undefined });
}
