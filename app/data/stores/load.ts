import { runInAction } from 'mobx';
import { elapsed } from '@/core/dates';
import { ended, readReply, type Failure, type Reply } from '@/core/http';
import { latest } from '@/core/latest';
import { AppSession } from '@/core/session';

/** "dropped": there is nothing to load, or the session ended meanwhile. */
export type Outcome = 'loaded' | 'failed' | 'dropped';

/** Without data a screen waits or offers another try; with data it shows them, and says so when a reload failed. */
export interface LoadFlags {
  /** The first load is under way. */
  loading: boolean;
  /** Somebody asked for a reload. */
  refreshing: boolean;
  /** There are data to show. */
  loaded: boolean;
  /** Why the last load failed, if it did. */
  failure?: Failure;
  /** When the data were read, as `elapsed` tells; 0 before. */
  readAt: number;
}

export const loadFlags = (): LoadFlags => ({
  loading: true,
  refreshing: false,
  loaded: false,
  failure: undefined,
  readAt: 0,
});

interface Load<Data> {
  /** Names what is to be read, company aside; nothing when there is nothing to read. */
  subject?: () => string | undefined;
  read: () => Promise<Reply<Data>>;
  write: (data: Data) => void;
  /** The store whose main data these are. */
  main?: LoadFlags;
  /** The store that may be refreshing for their sake. */
  part?: Pick<LoadFlags, 'refreshing'>;
}

const underWay = new Set<Promise<unknown>>();

/** A day brings tickets, and these their documents. */
const STEPS = 3;

/**
 * Resolves when the stores have what they wait for by now, and what that has them read. In a busy hour they are never done:
 * colleagues write more quickly than a slow service answers.
 */
export async function allLoaded(): Promise<void> {
  for (let step = 0; step < STEPS && underWay.size > 0; step += 1) await Promise.all(underWay);
}

/**
 * Every load of a store. An answer counts only for what is chosen when it arrives: if the choice has changed, what is
 * chosen now is read in its place. Callers from before that hear of the last load.
 */
export function load<Data>(
  name: string,
  { subject = () => '', read, write, main, part }: Load<Data>,
): Promise<Outcome> {
  const chosen = () => {
    const text = subject();
    return text === undefined ? undefined : `${AppSession.userInfo.companyId} ${text}`;
  };
  const settle = (outcome: Outcome, failure?: Failure) => {
    if (part) part.refreshing = false;
    if (main)
      Object.assign(main, {
        loading: false,
        refreshing: false,
        failure,
        loaded: main.loaded || outcome === 'loaded',
        readAt: outcome === 'loaded' ? elapsed() : main.readAt,
      });
    return outcome;
  };
  const answer = async (isLatest: () => boolean): Promise<Outcome> => {
    const { generation } = AppSession;
    for (let asked = chosen(); asked !== undefined; asked = chosen()) {
      const reply = await ended(read);
      if (!isLatest() || generation !== AppSession.generation) return 'dropped';
      if (asked !== chosen()) continue;
      return runInAction(() => {
        const taken = readReply(reply, (data) => {
          write(data);
          return true;
        });
        return taken.ok ? settle('loaded') : settle('failed', taken);
      });
    }
    return runInAction(() => settle('dropped'));
  };
  const outcome = latest(name, answer, chosen());
  underWay.add(outcome);
  void outcome.finally(() => underWay.delete(outcome));
  return outcome;
}
