import { network } from '@/platform/network';
import { connect } from '@/platform/socket';
import { AppSession, onSessionCleared, onTokensStored } from '@/core/session';
import { AppEnvironment } from '@/core/settings';
import { events } from '@/data/events';
import { A_WHILE, onReturn, SessionStore, TripStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import { followPushToken } from './pushToken';
import { spaced } from './spaced';

const WINDOW = 5000;

/** Where no connection comes about, whoever waits for it reads all the same. */
const PATIENCE = 5000;

const isList = (message: unknown) => Array.isArray(message) && message.length > 0;

/**
 * Of most trips only a departure matters. Of the one that is worked on or sold every change does: also that it was
 * cancelled, or that its departure was undone. A planned one has no id yet, so all of its route count.
 */
function tripCounts(message: unknown): boolean {
  const { ClosedStatus, Id, BaseId } = (message as { trip?: Readonly<Record<string, unknown>> } | null)?.trip ?? {};
  const isMeant = ({ isVirtual, baseId, id }: TripRecord) =>
    isVirtual ? baseId === String(BaseId) : id === String(Id);
  return Number(ClosedStatus) > 0 || [TripStore.target, SessionStore.trip].some((trip) => trip && isMeant(trip));
}

/** The company's channels, which of their messages count, and what the app hears of them. */
const channels = [
  { topic: 'trip', counts: tripCounts, event: 'SOCKET_CHANNEL_TRIP' },
  { topic: 'booking:post', counts: isList, event: 'SOCKET_CHANNEL_BOOKING_POST' },
  { topic: 'booking:put', counts: isList, event: 'SOCKET_CHANNEL_BOOKING_PUT' },
] as const;

/** After a gap whoever shows trips and tickets loads again, whatever was missed. */
const afterGap = ['SOCKET_CHANNEL_TRIP', 'SOCKET_CHANNEL_BOOKING_PUT', 'SOCKET_RECONNECTED'] as const;

function listenToCompany(companyId: string, isAgain: boolean): () => void {
  const socket = connect({ url: AppEnvironment.SOCKET_URL, token: () => AppSession.userToken });
  const gates = channels.map(({ topic, counts, event }) => {
    const gate = spaced(() => events.emit(event), WINDOW);
    socket.watch(`company_id:${companyId}:${topic}`, (message) => {
      if (counts(message)) gate.call();
    });
    return gate;
  });
  let wasLost = isAgain;
  const catchUp = () => {
    clearTimeout(late);
    afterGap.forEach((event) => events.emit(event));
  };
  const late = isAgain ? setTimeout(catchUp, PATIENCE) : undefined;
  socket.onState((state) => {
    if (state === 'connected' && wasLost) catchUp();
    wasLost = state === 'lost';
  });
  // After a long gap the next try would be half a minute away, and the seats shown are old.
  const stopWatching = network.subscribe(({ connected }) => connected && socket.hurry());
  return () => {
    stopWatching();
    clearTimeout(late);
    gates.forEach((gate) => gate.stop());
    socket.close();
  };
}

let stopListening: (() => void) | undefined;
let stopFollowing: (() => void) | undefined;

/** One connection for the signed-in session. Called again, it changes to the present company and token. */
export function startLive() {
  stopListening?.();
  stopListening = listenToCompany(AppSession.userInfo.companyId ?? '', stopListening !== undefined);
  stopFollowing ??= followPushToken();
}

onTokensStored(() => {
  if (stopListening) startLive();
});

onReturn((away) => {
  if (stopListening && away > A_WHILE) startLive();
});

onSessionCleared(() => {
  stopListening?.();
  stopFollowing?.();
  stopListening = undefined;
  stopFollowing = undefined;
});
