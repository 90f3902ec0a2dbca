import type { Reply } from '@/core/http';
import { onCompanyCleared } from '@/core/session';

/**
 * Remembers answers that stay the same for a company. Questions while one is on its way share it; what failed is asked
 * again.
 */
export function keeper<T>() {
  const known = new Map<string, Promise<Reply<T>>>();
  onCompanyCleared(() => known.clear());
  return (name: string, read: () => Promise<Reply<T>>): Promise<Reply<T>> => {
    const before = known.get(name);
    if (before) return before;
    const own = read();
    known.set(name, own);
    void own.then((reply) => {
      if (!reply.ok && known.get(name) === own) known.delete(name);
    });
    return own;
  };
}
