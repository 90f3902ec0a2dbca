import { latest, unasked } from '@/core/latest';
import { events } from '@/data/events';

type Change = 'SOCKET_CHANNEL_TRIP' | 'SOCKET_CHANNEL_BOOKING_PUT' | 'SOCKET_RECONNECTED' | 'SYNC_NOTIFICATION';

/** Reads again what colleagues have changed, one load at a time. Returns the function that ends it. */
export function reloadOn(change: Change, load: () => Promise<unknown>): () => void {
  let isOver = false;
  const read = async () => (isOver ? undefined : load());
  const end = events.on(change, () => void unasked(() => latest(read, read)));
  return () => {
    end();
    isOver = true;
  };
}
