import { useEffect, useState } from 'react';
import { ended, type Failure, type Reply } from '@/core/http';
import { latest } from '@/core/latest';
import { useStable } from '../useStable';
import { useNewCompany } from './useNewCompany';

/** A failed load is never an empty one. What was there before a reload stays, also when the reload fails. */
export type Loaded<T> = {
  /** Reads again; resolves when the newest answer is there. */
  reload: () => Promise<unknown>;
  isReloading: boolean;
} & (
  | { state: 'loading'; data?: undefined; failure?: undefined }
  | { state: 'failed'; data?: undefined; failure: Failure }
  | { state: 'ready'; data: T; failure?: Failure }
);

interface Shown<T> {
  subject: string;
  reply?: Reply<T>;
  data?: { value: T };
}

/**
 * Reads what a screen shows of `subject`, and anew when that changes. Answers for an earlier subject or another company
 * are dropped.
 */
export function useLoad<T>(subject: string, read: () => Promise<Reply<T>>): Loaded<T> {
  const [key] = useState({});
  const [shown, setShown] = useState<Shown<T>>({ subject });
  const [isReloading, setReloading] = useState(false);

  const load = useStable(() =>
    latest(
      key,
      async (isLatest) => {
        const reply = await ended(read);
        if (!isLatest()) return;
        setShown((before) => {
          const data = reply.ok ? { value: reply.data } : before.subject === subject ? before.data : undefined;
          return { subject, reply, data };
        });
        setReloading(false);
      },
      subject,
    ),
  );
  const reload = useStable(() => {
    setReloading(true);
    return load();
  });
  useEffect(() => void load(), [load, subject]);
  useNewCompany(() => {
    void latest(key, async () => undefined);
    setShown({ subject });
    setReloading(false);
  }, load);

  const { reply, data } = shown.subject === subject ? shown : {};
  const failure = reply && !reply.ok ? reply : undefined;
  const common = { reload, isReloading };
  if (data) return { ...common, state: 'ready', data: data.value, failure };
  return failure ? { ...common, state: 'failed', failure } : { ...common, state: 'loading' };
}
