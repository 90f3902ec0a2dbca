import { elapsed } from '@/core/dates';
import { onSessionCleared } from '@/core/session';
import { isEventName, waitingEvents, type AppEvents, type EventName } from './list';

export type { AppEvents, EventName } from './list';

type Handler = (payload: unknown) => void;

const PATIENCE = 5000;

const handlers = new Map<EventName, Set<Handler>>();
const undelivered = new Map<EventName, { payload: unknown; since: number }>();

/**
 * A listener that fails is its own fault; the others still hear the event. Its error ends in a promise, where it is
 * reported: thrown on its own, it would close the app on a phone.
 */
async function run(handler: Handler, payload: unknown): Promise<void> {
  handler(payload);
}

function deliver(name: EventName, payload: unknown) {
  const listeners = [...(handlers.get(name) ?? [])];
  listeners.forEach((handler) => void run(handler, payload));
  if (listeners.length === 0 && waitingEvents.has(name)) undelivered.set(name, { payload, since: elapsed() });
}

/** Screens and services that hold no reference to one another meet here. */
export const events = {
  emit<Name extends EventName>(name: Name, ...[payload]: AppEvents[Name] extends void ? [] : [AppEvents[Name]]) {
    deliver(name, payload);
  },

  /** For names that arrive as text, in remote records and page messages. Unknown ones are ignored. */
  emitNamed(name: string, payload: string) {
    if (isEventName(name)) deliver(name, payload);
  },

  /** Returns the function that ends the subscription. */
  on<Name extends EventName>(name: Name, handler: (payload: AppEvents[Name]) => void): () => void {
    const known = handlers.get(name) ?? new Set<Handler>();
    handlers.set(name, known);
    const own: Handler = (payload) => handler(payload as AppEvents[Name]);
    known.add(own);

    const missed = undelivered.get(name);
    undelivered.delete(name);
    if (missed && elapsed() - missed.since < PATIENCE) void run(own, missed.payload);
    return () => known.delete(own);
  },
};

onSessionCleared(() => undelivered.clear());
