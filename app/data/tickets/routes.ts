import { unexpected, type Reply } from '@/core/http';
import { SessionStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';

/** The routes that the user sells. Until they are read, every ticket would look like somebody else's. */
export async function readRoutes(): Promise<Reply<readonly TripRecord[]>> {
  if (!SessionStore.loaded) await SessionStore.fetchSession();
  const { loaded, routes, failure } = SessionStore;
  return loaded ? { ok: true, status: 200, data: routes } : (failure ?? unexpected(0));
}
