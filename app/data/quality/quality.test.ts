import { control, openCompany, requests, signIn } from '../testing/company';
import { DateUtil } from '@/core/dates';
import type { Backend } from '../../../backend/server';
import { readIncidents, readPeriod, readScores, readStanding } from '.';

let backend: Backend;
beforeAll(async () => {
  backend = await openCompany();
});
afterAll(() => backend.close());
beforeEach(async () => {
  await control('reset', { now: `${DateUtil.getCurrent().slice(0, 8)}14 09:00` });
  await signIn('manager.demo');
});

const day = () => backend.world.clock.day();
const asked = async () => (await requests('/report/report')).map(({ path }) => path.split('/').at(-2));

test('two parts of a screen that need the same half months ask for each report once', async () => {
  const [first, second] = await Promise.all([readScores(day()), readScores(day())]);
  expect(await asked()).toEqual(['9278', '8617', '9278', '8617']);
  expect(second.ok && first.ok && second.data.past).toBe(first.ok && first.data.past);

  await readPeriod(day());
  expect(await asked()).toHaveLength(6);
});

test('without one of its reports a half month has no score, while the other one keeps its own', async () => {
  await control('next', { path: '/report/report/9278/query', status: 503 });
  const scores = await readScores(day());
  expect(scores.ok && [scores.data.current.ok, scores.data.past.ok]).toEqual([false, true]);
});

test('incidents are those that count, each severity as a number', async () => {
  const reply = await readIncidents('2000-01-01', day());
  if (!reply.ok) throw new Error(reply.message);
  const types = new Set(reply.data.map(({ type }) => type));
  expect([...types].sort()).toEqual(['16512', '16513', '16514', '16515', '16516', '16517']);
  expect(reply.data.filter(({ path, level }) => path === '' || typeof level !== 'number')).toEqual([]);
});

test('only somebody who can be called looks after the company', async () => {
  const contact = async () => {
    const reply = await readStanding();
    return reply.ok && reply.data.contact;
  };
  expect(await contact()).toEqual({ name: 'Phạm Thu Hà', phone: '0909888777' });
  const [company] = backend.world.companies;
  if (company) company.salesContact = 'Phạm Thu Hà';
  expect(await contact()).toBeUndefined();
});
