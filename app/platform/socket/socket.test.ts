/*
 * Runs the web connect against a started back end: a first connection with an outdated token, a
 * drop by the server, then a second one with a valid token that must deliver a published message.
 */
import { startBackend, type Backend } from '../../../backend/server';
import { client, tokenOf, type Client } from '../../../backend/testing/client';
import { connect } from './index.web';
import type { Socket, SocketState } from './types';

const CHANNEL = 'company_id:101:booking:put';

let backend: Backend;
let call: Client;
let socket: Socket;

afterEach(async () => {
  socket.close();
  await backend.close();
});

async function until(holds: () => boolean) {
  // At most 200 waits of 25 ms, about five seconds, before the expectation fails.
  for (let tries = 0; tries < 200 && !holds(); tries += 1) await new Promise((resolve) => setTimeout(resolve, 25));
  expect(holds()).toBe(true);
}

test('messages reach the watcher, also after the server said goodbye and with a token that is only now valid', async () => {
  backend = await startBackend();
  call = client(backend.url);
  let token = 'outdated';
  socket = connect({ url: backend.url, token: () => token });
  const heard: unknown[] = [];
  const states: SocketState[] = [];
  socket.onState((state) => states.push(state));
  socket.watch(CHANNEL, (message) => heard.push(message));
  const stop = socket.watch(CHANNEL, () => heard.push('stopped'));
  stop();
  await until(() => states.length === 1);

  token = String(await tokenOf(call, 'seller.demo'));
  await call('POST', '/control/drop-socket');
  await until(() => states.length === 3);
  expect(states).toEqual(['connected', 'lost', 'connected']);

  // The state can turn connected before the channel's subscription is through, so publishing
  // repeats until a message arrives.
  await until(() => {
    backend.world.channels.publish(101, 'booking:put', ['changed']);
    return heard.length > 0;
  });
  expect(heard[0]).toEqual(['changed']);
  expect(heard).not.toContain('stopped');
});
