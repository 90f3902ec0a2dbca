import type { LoadFlags } from '@/data/stores';
import type { Loaded } from './useLoad';

interface LoadedStore extends Pick<LoadFlags, 'refreshing' | 'loaded' | 'failure'> {
  /** Reads again for somebody who waits for it. */
  reload: () => Promise<unknown>;
}

/** What `useLoad` gives, of data that a store holds. To be called in an observer. */
export function loadedOf<Item>(store: LoadedStore, items: readonly Item[]): Loaded<readonly Item[]> {
  const { failure, refreshing, reload } = store;
  const common = { reload, isReloading: refreshing };
  // A store stays loaded when another day is chosen, which empties it: then only the new answer tells what there is.
  const isKnown = store.loaded && (items.length > 0 || !(failure || refreshing));
  if (isKnown) return { ...common, state: 'ready', data: items, failure };
  return failure ? { ...common, state: 'failed', failure } : { ...common, state: 'loading' };
}
