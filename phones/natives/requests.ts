import { request, type ClientRequest } from 'node:http';

type Listener = (values: unknown[]) => void;

const listeners = new Map<string, Set<Listener>>();
const running = new Map<number, ClientRequest>();
const tell = (event: string, ...values: unknown[]) => listeners.get(event)?.forEach((listener) => listener(values));
let lastId = 0;

/** Follows NetworkingModule.kt and RCTNetworking.mm of react-native: requests that really go out. */
export const networking = {
  addListener(event: string, listener: Listener) {
    const all = listeners.get(event) ?? new Set();
    listeners.set(event, all.add(listener));
    return { remove: () => all.delete(listener) };
  },
  sendRequest(
    method: string,
    _name: string | undefined,
    url: string,
    headers: Record<string, string>,
    body: string | undefined,
    _type: string,
    _parts: boolean,
    _patience: number,
    begin: (id: number) => void,
  ) {
    const id = (lastId += 1);
    const end = (error: string | null) => {
      running.delete(id);
      tell('didCompleteNetworkResponse', id, error, false);
    };
    begin(id);
    try {
      // Like Android's own client, Node refuses a header with letters beyond the Latin ones.
      const asked = request(url, { method, headers, agent: false }, async (reply) => {
        const parts: Buffer[] = [];
        for await (const part of reply) parts.push(part as Buffer);
        tell('didReceiveNetworkResponse', id, reply.statusCode, reply.headers, url);
        tell('didReceiveNetworkData', id, Buffer.concat(parts).toString());
        end(null);
      });
      asked.on('error', ({ message }) => end(message));
      running.set(id, asked);
      asked.end(body);
    } catch (error) {
      setTimeout(end, 0, String(error));
    }
  },
  abortRequest: (id: number) => running.get(id)?.destroy(),
  clearCookies: (done: (isDone: boolean) => void) => done(true),
};
/** Follows NetInfoModuleImpl.java and RNCNetInfo.mm of @react-native-community/netinfo. */
export const RNCNetInfo = {
  configure: () => undefined,
  getCurrentState: async () => ({ type: 'wifi', isConnected: true, details: { ipAddress: '10.0.2.15' } }),
  addListener: () => undefined,
  removeListeners: () => undefined,
};
