import { startBackend, type Backend } from '../server';
import { client, tokenOf, type Client } from '../testing/client';

interface Stream {
  once(): Promise<unknown>;
}

interface ClientSocket {
  subscribe(name: string): { listener(event: string): Stream };
  channel(name: string): Stream;
  disconnect(): void;
}

// The client's only use of it; the package itself cannot be loaded here.
jest.mock('uuid', () => ({ v4: () => crypto.randomUUID() }));
const { create } = jest.requireActual<{ create(options: object): ClientSocket }>('socketcluster-client');

let backend: Backend;
let call: Client;
const sockets: ClientSocket[] = [];

beforeEach(async () => {
  backend = await startBackend();
  call = client(backend.url);
});
afterEach(async () => {
  sockets.splice(0).forEach((socket) => socket.disconnect());
  await backend.close();
});

function connect(token: unknown) {
  const authEngine = {
    loadToken: async () => token,
    saveToken: async () => token,
    removeToken: async () => token,
  };
  const port = Number(new URL(backend.url).port);
  const socket = create({ hostname: '127.0.0.1', port, path: '/socketcluster/', authEngine });
  sockets.push(socket);
  return socket;
}

/** "heard" once the channel may be listened to, or why not. */
async function subscribe(socket: ClientSocket, channel: string): Promise<string> {
  const subscribed = socket.subscribe(channel);
  return Promise.race([
    subscribed
      .listener('subscribe')
      .once()
      .then(() => 'heard'),
    subscribed
      .listener('subscribeFail')
      .once()
      .then(() => 'refused'),
  ]);
}

test('a token opens the channels of its own company, staff of the maker those of all, an unknown one none', async () => {
  const [seller, admin] = await Promise.all([tokenOf(call, 'seller.demo'), tokenOf(call, 'admin.kwb')]);
  const [own, foreign] = ['company_id:101:booking:put', 'company_id:202:booking:put'];
  const asked = [
    [seller, own],
    [seller, foreign],
    [admin, own],
    [admin, foreign],
    ['unknown', own],
  ] as const;
  const outcomes = await Promise.all(asked.map(([token, channel]) => subscribe(connect(token), channel)));
  expect(outcomes).toEqual(['heard', 'refused', 'heard', 'heard', 'refused']);
});

test('a hold is heard on both booking channels of its company', async () => {
  const seller = await tokenOf(call, 'seller.demo');
  const socket = connect(seller);
  const names = ['post', 'put'].map((kind) => `company_id:101:booking:${kind}`);
  await Promise.all(names.map((name) => subscribe(socket, name)));
  const messages = names.map((name) => socket.channel(name).once());
  const day = backend.world.clock.day(9).split('-').reverse().join('-');
  await call('POST', '/opx/v1/booking/offline', { trip: 12, trip_date: `07:00 ${day}`, seats: 'A01|1|1|1' }, seller);
  expect(await Promise.all(messages)).toEqual([
    [expect.objectContaining({ Status: 1 })],
    [expect.objectContaining({ Status: 1 })],
  ]);
});
