import { createContext, useContext, useEffect } from 'react';
import type { Reply } from '@/core/http';
import { events, type EventName } from '@/data/events';
import { useLoad } from '@/ui/load';
import { useSight } from '@/ui/tabs';
import { useStable } from '@/ui/useStable';

/** The event that the button in the header sends. */
export const ReloadContext = createContext<EventName>('REFRESH_OVERALL');

/** Of the pages beside each other the button reads only the one that is shown. */
export function useHeaderReload(read: () => unknown) {
  const event = useContext(ReloadContext);
  const sight = useSight();
  const reload = useStable(read);
  useEffect(() => events.on(event, () => sight.isShown() && reload()), [event, reload, sight]);
}

export interface Figures<T> {
  isLoading: boolean;
  /** Nothing while they have never come. */
  data: T | undefined;
}

/** What one part of a page shows. Its failures are silent: the figures are missing, and another press may bring them. */
export function useFigures<T>(subject: string, read: () => Promise<Reply<T>>): Figures<T> {
  const loaded = useLoad(subject, read);
  useHeaderReload(loaded.reload);
  return {
    isLoading: loaded.state === 'loading' || loaded.isReloading,
    data: loaded.data,
  };
}
