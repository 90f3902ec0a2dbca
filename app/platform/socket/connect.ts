import ClientSocket from 'socketcluster-client/lib/clientsocket';
import { socketAddress } from './address';
import type { Socket, SocketOptions, SocketState } from './types';

const autoReconnectOptions = { initialDelay: 1000, randomness: 1000, multiplier: 1.5, maxDelay: 30000 };

type Handlers<T> = Set<(value: T) => void>;

const ignore = () => undefined;
const nothing: Socket = { watch: () => ignore, onState: () => ignore, hurry: ignore, close: ignore };

async function follow<T>(stream: AsyncIterable<T>, handle: (value: T) => void) {
  for await (const value of stream) handle(value);
}

export function connect({ url, token }: SocketOptions): Socket {
  const address = socketAddress(url);
  if (!address) return nothing;

  const authEngine = {
    loadToken: async () => token() || null,
    // The session alone decides about its token, never the socket's server.
    saveToken: async (_name: string, given: string) => given,
    removeToken: async () => null,
  };
  const socket = new ClientSocket({ ...address, path: '/socketcluster/', autoReconnectOptions, authEngine });
  const watched = new Map<string, Handlers<unknown>>();
  const listeners: Handlers<SocketState> = new Set();
  const tell = (state: SocketState) => listeners.forEach((listener) => listener(state));
  let retry: ReturnType<typeof setTimeout> | undefined;

  void follow(socket.listener('connect'), () => {
    // A channel that was once refused, with an old token perhaps, is forgotten by the client.
    for (const channel of watched.keys()) socket.subscribe(channel);
    tell('connected');
  });
  void follow(socket.listener('close'), () => {
    // The client takes a server that says goodbye at its word; ours says so at each restart.
    if (!socket.pendingReconnect) retry = setTimeout(() => socket.connect(), autoReconnectOptions.initialDelay);
    tell('lost');
  });

  function unwatch(channel: string, handler: (message: unknown) => void) {
    const handlers = watched.get(channel);
    if (!handlers?.delete(handler) || handlers.size) return;
    watched.delete(channel);
    socket.unsubscribe(channel);
    socket.closeChannel(channel);
  }

  return {
    watch(channel, handler) {
      const handlers = watched.get(channel) ?? new Set();
      handlers.add(handler);
      if (!watched.has(channel)) {
        watched.set(channel, handlers);
        void follow(socket.subscribe(channel), (message) => handlers.forEach((handle) => handle(message)));
      }
      return () => unwatch(channel, handler);
    },
    onState(handler) {
      listeners.add(handler);
      return () => void listeners.delete(handler);
    },
    // While it is connected or connecting, the client ignores this.
    hurry: () => socket.connect(),
    close() {
      clearTimeout(retry);
      watched.clear();
      listeners.clear();
      socket.closeAllListeners();
      socket.closeAllChannels();
      socket.disconnect();
    },
  };
}
