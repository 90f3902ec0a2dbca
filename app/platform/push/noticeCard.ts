import type { PushMessage } from './types';

export type Notice = Pick<PushMessage, 'title' | 'body' | 'data'>;

/** Without a notice the one that is shown goes. */
type ShowCard = (notice?: Notice, onTap?: () => void) => void;

let showCard: ShowCard | undefined;

/** A browser page draws its notices itself; the shell says how. */
export function setNoticeCard(show: ShowCard | undefined) {
  showCard = show;
}

export const drawNotice: ShowCard = (notice, onTap) => showCard?.(notice, onTap);
