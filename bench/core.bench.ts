import axios from 'axios';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { quiet, send } from '@/core/http';
import { identityHeaders } from '@/core/http/headers';
import { isGranted } from '@/core/permissions';
import type { Right } from '@/core/rights';
import { AppSession } from '@/core/session';
import { removeAlias } from '@/core/text';
import { strings, type TextKey } from '@/core/texts';
import { vi } from '@/core/texts/vi';
import { compare, compareAsync, report } from './measure';

const CALLS = 100_000;
const REQUESTS = 500;

const codes = Array.from({ length: 120 }, (_, index) => String(5000 + index));
AppSession.userInfo = { info: codes.map((code) => `1|${code}|1`).join('~') };
const granted = new Map(codes.map((code) => [code, true]));

const keys = Object.keys(vi) as TextKey[];
const texts = new Map<string, string>(Object.entries(vi));

const surnames = ['Nguyễn', 'Trần', 'Đặng', 'Phạm', 'Huỳnh', 'Võ', 'Bùi', 'Dương', 'Lý', 'Đỗ'];
const names = Array.from({ length: 2000 }, (_, index) => `${surnames[index % 10]} Thị Ngọc Ánh ${index}`);

/** The same piece of work over and over, its results added up so that none of it can be left out. */
function repeat<T>(list: readonly T[], work: (item: T) => number) {
  let sum = 0;
  for (let call = 0; call < CALLS; call += 1) sum += work(list[call % list.length] as T);
  return sum;
}

async function requests(): Promise<void> {
  const server = createServer((_request, response) => {
    response.setHeader('Content-Type', 'application/json');
    response.end('{"data":[1,2,3]}');
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const baseUrl = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const plain = axios.create({ timeout: 30_000, headers: identityHeaders() });
  const each = async (request: () => Promise<unknown>) => {
    for (let index = 0; index < REQUESTS; index += 1) await request();
  };
  const ratio = await compareAsync(
    `${REQUESTS} requests through a client, against bare axios`,
    1.2,
    () => each(() => send({ ...quiet, baseUrl, path: '/v1/user', method: 'GET', params: { page: 1 } })),
    () => each(() => plain.get(`${baseUrl}/v1/user?page=1`)),
    'What is over the goal makes the headers anew, which say where the user is, and listens for a busy service.',
  );
  server.close();
  report('Requests', [ratio]);
}

report('Look-ups', [
  compare(
    `isGranted, ${CALLS} calls, against a Map`,
    3,
    () => repeat(codes, (code) => Number(isGranted(code as Right))),
    () => repeat(codes, (code) => Number(granted.get(code))),
    'What is over the goal looks whether the profile is still the one that was read.',
  ),
  compare(
    `strings, ${CALLS} calls, against a Map`,
    3,
    () => repeat(keys, (key) => strings(key).length),
    () => repeat(keys, (key) => (texts.get(key) ?? '').length),
  ),
  compare(
    'removeAlias on 2,000 names, against normalize and two replaces',
    1,
    () => names.map(removeAlias),
    () =>
      names.map((name) =>
        name
          .normalize('NFD')
          .replace(/[\u0300-\u036f]/g, '')
          .replace(/[đĐ]/g, 'd'),
      ),
  ),
]);
void requests();
