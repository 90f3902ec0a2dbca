// The address of the back end stands in the settings before any module of the app reads them.
import { origin, port } from '@/core/testing/services';
import { startBackend, type Backend } from '../../../backend/server';
import { KWBAuth } from '@/core/services';
import { AppSession, endSession, storeTokens } from '@/core/session';
import { KWBDatabase } from '@/data/database';
import { KWBFetch } from '@/data/session';
import { SessionStore, TicketStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';

/** The app's data layer with the services of a small company behind it. */
export async function openCompany(): Promise<Backend> {
  await KWBDatabase.open();
  const backend = await startBackend({ port });
  const close = () => {
    endSession();
    return backend.close();
  };
  return { ...backend, close };
}

/** Steers the back end, as its own page of switches describes. */
export async function control(name: string, asked: object = {}) {
  const response = await fetch(`${origin}/control/${name}`, { method: 'POST', body: JSON.stringify(asked) });
  if (!response.ok) throw new Error(`${name}: ${await response.text()}`);
  return response.json() as Promise<Record<string, unknown>>;
}

/** The requests that the services received since the last start. */
export async function requests(path: string) {
  const response = await fetch(`${origin}/control/requests?path=${path}`);
  return response.json() as Promise<{ method: string; path: string; query: unknown }[]>;
}

export async function signIn(username: string) {
  endSession();
  const reply = await KWBAuth.connect({ grant_type: 'password', username, password: 'demo1234' });
  if (!reply.ok) throw new Error(`${username} cannot sign in: ${reply.message}`);
  storeTokens(reply.data);
  await KWBFetch.fetchProfile(AppSession.userToken);
}

/** Opens the session on one of the world's departures. */
export async function openCase({ world }: Backend, name: string): Promise<TripRecord> {
  const { date = '', time, routeId } = world.cases[name] ?? {};
  SessionStore.setSession({ refreshing: false, date });
  await SessionStore.fetchSession();
  SessionStore.setRoute(SessionStore.routes.find(({ id }) => id === String(routeId)));
  await SessionStore.fetchSession();
  const trip = SessionStore.trips.find((one) => one.time === time);
  if (!trip) throw new Error(`The trip of "${name}" is not on offer`);
  SessionStore.setTrip(trip);
  await TicketStore.fetchTicket();
  return trip;
}
