import fastify from 'fastify';
import { origin, port } from '../testing/services';
import { DialogAlertHolder, type AlertButton } from '../dialogs';
import { AppSession, endSession, keyStore, storeTokens } from '../session';
import {
  mayCarryToken,
  postOutside,
  publishPicture,
  quiet,
  refreshSession,
  send,
  sendOutside,
  type CallFlags,
} from '.';

/** Status 0 breaks the connection. */
type Answer = { status: number; body?: object | string; headers?: Record<string, string> };

/** The token that the service takes; any other is answered with 401. */
let goodToken = '';
/** Answers to single paths, in their order. */
let answers: Record<string, (Answer | Promise<Answer>)[]> = {};
const seen: string[] = [];
const dialogs: { title?: string; message?: string; buttons?: AlertButton[] }[] = [];

const server = fastify();
server.all('*', async (request, reply) => {
  const [path = ''] = request.url.split('?');
  const token = request.headers.authorization?.replace('Bearer ', '') ?? '';
  seen.push(`${path} ${token}`.trim());
  const planned = await answers[path]?.shift();
  const { status, body = {}, headers = {} } = planned ?? { status: token === goodToken ? 200 : 401 };
  if (status === 0) {
    reply.hijack();
    request.raw.socket.destroy();
    return undefined;
  }
  return reply.code(status).headers(headers).send(body);
});

const REFRESH = '/account/v1/oauth/token';
const refreshes = () => seen.filter((request) => request === REFRESH).length;
const renewed = (token: string): Answer => ({
  status: 200,
  body: { access_token: token, refresh_token: 'r2', expires_in: 60 },
});

const read = (path: string, flags: CallFlags = quiet) =>
  send({ ...flags, baseUrl: `${origin}/opx`, path, method: 'GET' });

beforeAll(async () => {
  await server.listen({ port, host: '127.0.0.1' });
  DialogAlertHolder.setDialogAlert({
    alert: (title, message, buttons) => dialogs.push({ title, message, buttons }),
    hide: () => undefined,
  });
});
afterAll(() => server.close());

beforeEach(() => {
  endSession();
  storeTokens({ access_token: 'old', refresh_token: 'r1', expires_in: 60 });
  goodToken = 'new';
  answers = {};
  seen.length = 0;
  dialogs.length = 0;
});

test('requests that find the token expired share one refresh and are repeated', async () => {
  answers[REFRESH] = [renewed('new')];
  const replies = await Promise.all(['/a', '/b', '/c'].map((path) => read(path)));
  expect(replies.map(({ ok }) => ok)).toEqual([true, true, true]);
  expect(refreshes()).toBe(1);
  expect(keyStore.get('@user_token')).toBe('new');
});

test('a gateway that closes one service ends no session', async () => {
  const closed: Answer = { status: 401, body: '<html>401 Authorization Required</html>' };
  answers = { [REFRESH]: [renewed('new')], '/opx/closed': [closed, closed] };
  expect(await read('/closed')).toMatchObject({ ok: false, kind: 'server' });
  expect([dialogs.length, (await read('/a')).ok]).toEqual([0, true]);
});

test('a full device goes on with the renewed token', async () => {
  jest.spyOn(sessionStorage, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  answers[REFRESH] = [renewed('new')];
  expect((await read('/a')).ok).toBe(true);
  jest.restoreAllMocks();
  expect([AppSession.userToken, keyStore.get('@user_refresh')]).toEqual(['new', 'r2']);
});

test('a refusal that arrives after the refresh of others repeats the request without another one', async () => {
  let refuseLate: (answer: Answer) => void = () => undefined;
  answers['/opx/late'] = [new Promise((resolve) => (refuseLate = resolve))];
  answers[REFRESH] = [renewed('new')];
  const late = read('/late');
  await read('/a');
  refuseLate({ status: 401 });
  expect((await late).ok).toBe(true);
  expect(refreshes()).toBe(1);
});

test.each([400, 401])(
  'a refresh refused with %i asks once for a new sign-in, which ends the session',
  async (status) => {
    answers[REFRESH] = [{ status }];
    const replies = await Promise.all([read('/a'), read('/b', {})]);
    await read('/c');
    expect(replies.map((reply) => !reply.ok && reply.kind)).toEqual(['unauthorised', 'unauthorised']);
    expect([dialogs.length, refreshes()]).toEqual([1, 1]);
    expect(AppSession.userToken).toBe('old');
    dialogs[0]?.buttons?.[0]?.onPress?.();
    expect([AppSession.userToken, keyStore.get('@user_token')]).toEqual(['', undefined]);
  },
);

test.each([
  [503, 'server', {}],
  [0, 'network', {}],
  [401, 'server', '<!DOCTYPE html><p>Wi-Fi</p>'],
  [200, 'unexpected', 'null'],
])('a refresh that ends with %i (%s) leaves the session as it is', async (status, kind, body) => {
  answers[REFRESH] = [{ status, body }];
  expect(await read('/a')).toMatchObject({ ok: false, kind });
  expect([AppSession.userToken, dialogs.length]).toEqual(['old', 0]);
});

test('a token that arrives after the sign-out is written nowhere', async () => {
  let answer: (answer: Answer) => void = () => undefined;
  answers[REFRESH] = [new Promise((resolve) => (answer = resolve))];
  const outcome = refreshSession();
  endSession();
  answer(renewed('new'));
  expect((await outcome).outcome).toBe('unavailable');
  expect([AppSession.userToken, keyStore.get('@user_token')]).toEqual(['', undefined]);
});

test('a busy service is asked again when it says', async () => {
  goodToken = 'old';
  answers['/opx/busy'] = [{ status: 429, headers: { 'retry-after': '1' } }];
  const start = Date.now();
  expect((await read('/busy')).ok).toBe(true);
  expect(Date.now() - start).toBeGreaterThanOrEqual(1000);
});

test.each([
  [{ status: 500, body: { message: 'Said' } }, 'Said'],
  [{ status: 400, body: { error: { message: 'Less', translated_message: 'More' } } }, 'More'],
  [{ status: 204 }, undefined],
])('%j tells the user "%s"', async (answer, message) => {
  answers['/opx/a'] = [answer, answer];
  await read('/a', {});
  expect(dialogs.map((dialog) => dialog.message)).toEqual([]);
  await read('/a', { alertOnError: true });
  expect(dialogs.map((dialog) => dialog.message)).toEqual(message ? [message] : []);
});

test.each([
  ['<!DOCTYPE html><title>Bảo trì</title>', ['server', 1]],
  ['{"data":{"ticket_detail":[{"Stat', ['server', 1]],
  ['OK', ['', 0]],
])('an answer that reads %s is a failure that the user hears of: %j', async (body, outcome) => {
  answers['/opx/a'] = [{ status: 200, body }];
  const reply = await read('/a', { alertOnError: true });
  expect([reply.ok ? '' : reply.kind, dialogs.length]).toEqual(outcome);
});

test.each([
  ['/opx/v1/user', true],
  ['@evil.example/', false],
  ['.evil.example/', false],
])('the address of the services followed by "%s" may carry the token: %s', (rest, allowed) => {
  expect(mayCarryToken(origin + rest)).toBe(allowed);
});

test('a foreign address is asked without the token', async () => {
  await send({ ...quiet, baseUrl: `http://localhost:${port}`, path: '/foreign', method: 'GET' });
  expect(seen[0]).toBe('/foreign');
});

test('an outside address learns nothing of who asks, and its failures are values', async () => {
  const received: unknown[] = [];
  const outside = fastify();
  outside.addContentTypeParser(/^multipart/, { parseAs: 'string' }, (_request, body, done) => done(null, body));
  outside.all('/post', ({ headers, body }) => {
    received.push({ type: headers['content-type'], key: headers['x-key'], body });
    return JSON.stringify(
      Object.keys(headers).filter((name) => /auth|cookie|product|device|identi|location/.test(name)),
    );
  });
  const url = await outside.listen({ port: 0, host: '127.0.0.1' });
  const headers = { 'X-Key': 'k', 'content-type': 'multipart/form-data' };
  expect(await sendOutside({ url: `${url}/post`, json: { text: 'Đã khóa ghế' } })).toMatchObject({ data: '[]' });
  expect(await sendOutside({ url: `${url}/post`, headers, form: { 'entry.1': 'Mở', image: '/9j/4A' } })).toMatchObject({
    data: '[]',
  });
  await sendOutside({ url: `${url}/post`, headers: { 'content-type': 'application/json' }, json: {} });
  expect(received).toEqual([
    { type: 'application/json', key: undefined, body: { text: 'Đã khóa ghế' } },
    { type: expect.stringMatching(/boundary=/), key: 'k', body: expect.stringMatching(/"entry.1"\s+Mở[^]+"image"/) },
    { type: 'application/json', key: undefined, body: {} },
  ]);
  expect(await sendOutside({ url: `${url}/missing` })).toMatchObject({ ok: false, kind: 'refused', status: 404 });
  await outside.close();
  expect(await sendOutside({ url: `${url}/post` })).toMatchObject({ ok: false, kind: 'network' });
});

test('what a user posts outside is told when it was refused, not when no answer came', async () => {
  const host = fastify();
  host.addContentTypeParser(/^multipart/, { parseAs: 'string' }, (_request, body, done) => done(null, body));
  host.post('/:status', ({ params }, reply) => reply.code(Number((params as { status: string }).status)).send());
  host.post('/pictures', () => ({ data: { image: { url: 'https://a.example/1.jpg' } } }));
  host.post('/hotel', () => '<!DOCTYPE html><p>Wi-Fi</p>');
  const url = await host.listen({ port: 0, host: '127.0.0.1' });
  const outcome = async (status: number) => {
    const told = dialogs.length;
    return [await postOutside({ url: `${url}/${status}`, json: {} }), dialogs.length - told];
  };
  expect(await outcome(200)).toEqual([true, 0]);
  for (const status of [204, 400, 500]) expect(await outcome(status)).toEqual([false, 1]);
  expect(await publishPicture('/9j/4A', { url: `${url}/pictures` })).toBe('https://a.example/1.jpg');
  expect(await publishPicture('/9j/4A', { url: `${url}/500` })).toBeUndefined();
  const hotel = { url: `${url}/hotel` };
  expect([await postOutside({ ...hotel, json: {} }), await postOutside({ ...hotel, form: {} })]).toEqual([false, true]);
  await host.close();
  expect(await outcome(200)).toEqual([false, 0]);
});
