import initSqlJs from 'sql.js';
import type * as Session from '@/core/session';
import type { VehicleRecord } from '@/domain/records';
import type * as Database from '.';

let mockFile: Uint8Array | undefined;

jest.mock('@/platform/database/browserFiles', () => ({
  readFile: async () => mockFile,
  writeFile: async () => undefined,
  removeFile: async () => (mockFile = undefined),
}));

/** The app as it starts on a device that holds the given file. */
function start(file?: Uint8Array) {
  jest.resetModules();
  mockFile = file;
  const { KWBDatabase } = jest.requireActual<typeof Database>('.');
  return { KWBDatabase, ...jest.requireActual<typeof Session>('@/core/session') };
}

async function open(file?: Uint8Array) {
  const app = start(file);
  await app.KWBDatabase.open();
  return app;
}

async function fileWith(...statements: string[]) {
  const { Database } = await initSqlJs();
  const file = new Database();
  statements.forEach((statement) => file.run(statement));
  return file.export();
}

const vehicle = (id: string, license = `51B-${id}`): VehicleRecord => ({
  id,
  phone: '',
  license,
  template: '',
  unlockPositions: '',
  driverIds: '',
  assistantIds: '',
  extras: 'own',
});
const person = { name: 'An', phone: '', email: '', driver: '' };

test('a complete list replaces the table, a partial one adds to it', async () => {
  const { KWBDatabase } = await open();
  const ids = () => KWBDatabase.read('VehicleSchema').map(({ id }) => id);

  expect(KWBDatabase.replace('VehicleSchema', [vehicle('2'), vehicle('1')])).toBe('changed');
  expect(KWBDatabase.create('VehicleSchema', [vehicle('3')])).toBe('changed');
  expect(ids()).toEqual(['2', '1', '3']);
  expect(KWBDatabase.replace('VehicleSchema', [vehicle('1'), vehicle('3')])).toBe('changed');
  expect(ids()).toEqual(['1', '3']);
  expect(KWBDatabase.replace('VehicleSchema', [vehicle('3'), vehicle('1')])).toBe('unchanged');
  expect(KWBDatabase.replace('VehicleSchema', [])).toBe('changed');
  expect(ids()).toEqual([]);
});

test('of two records with one id the later stays', async () => {
  const { KWBDatabase } = await open();
  KWBDatabase.create('VehicleSchema', [vehicle('1', 'old'), vehicle('1', 'new')]);
  expect(KWBDatabase.read('VehicleSchema')).toEqual([vehicle('1', 'new')]);
});

test('fields that a record leaves out keep what is stored', async () => {
  const { KWBDatabase } = await open();
  const { extras: _, ...plain } = vehicle('2');
  KWBDatabase.create('VehicleSchema', [vehicle('1')]);
  KWBDatabase.create('VehicleSchema', [{ id: '1', license: 'new' }, plain]);
  expect(KWBDatabase.read('VehicleSchema')).toEqual([vehicle('1', 'new'), { ...plain, extras: null }]);
});

test('a number that cannot be read keeps what is stored, and costs no other field or record', async () => {
  const { KWBDatabase } = await open();
  const member = (id: string, type: number, name = id) => ({ ...person, id, type, name, isWorking: true });
  KWBDatabase.create('MemberSchema', [member('1', 2)]);
  expect(KWBDatabase.replace('MemberSchema', [member('1', NaN, 'An'), member('2', NaN), member('3', 4)])).toBe(
    'changed',
  );
  expect(KWBDatabase.read('MemberSchema').map(({ type, name }) => [type, name])).toEqual([
    [2, 'An'],
    [0, '2'],
    [4, '3'],
  ]);
});

test('a list with a broken record, or none at all, changes nothing', async () => {
  const { KWBDatabase } = await open();
  KWBDatabase.create('VehicleSchema', [vehicle('1')]);
  expect(KWBDatabase.replace('VehicleSchema', [vehicle('2'), { id: '3' }])).toBe('failed');
  expect(KWBDatabase.replace('VehicleSchema', null)).toBe('failed');
  expect(KWBDatabase.read('VehicleSchema')).toEqual([vehicle('1')]);
});

test("an earlier version's file keeps its records; new fields mean what they meant before", async () => {
  const file = await fileWith(
    `CREATE TABLE MemberSchema (place INTEGER PRIMARY KEY, id TEXT NOT NULL UNIQUE, type NUMERIC NOT NULL,
      name TEXT NOT NULL, phone TEXT NOT NULL, email TEXT NOT NULL, driver TEXT NOT NULL, nickname TEXT, extras TEXT)`,
    "INSERT INTO MemberSchema VALUES (1, '7', 2, 'An', '', '', '', 'Tí', NULL)",
    'CREATE TABLE GoneSchema (id TEXT)',
    'PRAGMA user_version = 9',
  );
  const { KWBDatabase } = await open(file);
  expect(KWBDatabase.read('MemberSchema')).toEqual([{ ...person, id: '7', type: 2, isWorking: true, extras: null }]);
  expect(KWBDatabase.create('VehicleSchema', [vehicle('1')])).toBe('changed');
});

test.each([
  ['damaged', async () => new TextEncoder().encode('SQLite format 3\0 and then nothing of the kind'.repeat(100))],
  ['newer', () => fileWith('CREATE TABLE VehicleSchema (plate TEXT)', 'PRAGMA user_version = 18')],
])('a %s file is emptied, and everything is fetched again', async (_, file) => {
  const { KWBDatabase, keyStore } = await open(await file());
  keyStore.set({ '@app_sync_trigger': '1' });
  expect(KWBDatabase.read('VehicleSchema')).toEqual([]);
  expect(KWBDatabase.claim('101')).toBe(true);
  expect(keyStore.get('@app_sync_trigger')).toBeUndefined();
  expect(KWBDatabase.create('VehicleSchema', [vehicle('1')])).toBe('changed');
});

test("another company's records go, those that belong to no company stay", async () => {
  const { KWBDatabase } = await open();
  const company = { id: '101', type: 1, name: 'A', fullName: 'A', address: '', vTypeId: '' };
  KWBDatabase.claim('101');
  KWBDatabase.create('VehicleSchema', [vehicle('1')]);
  KWBDatabase.create('CompanySchema', [company]);

  expect(KWBDatabase.claim('101')).toBe(false);
  expect(KWBDatabase.read('VehicleSchema')).toHaveLength(1);
  expect(KWBDatabase.claim('102')).toBe(true);
  expect(KWBDatabase.read('VehicleSchema')).toEqual([]);
  expect(KWBDatabase.read('CompanySchema')).toHaveLength(1);
});

test('nothing of the company outlives the session', async () => {
  const { KWBDatabase, endSession } = await open();
  KWBDatabase.claim('101');
  KWBDatabase.create('VehicleSchema', [vehicle('1')]);
  endSession();
  expect(KWBDatabase.read('VehicleSchema')).toEqual([]);
  expect(KWBDatabase.claim('101')).toBe(true);
});

test('a file that is not open yet is emptied too', async () => {
  const file = await fileWith('CREATE TABLE VehicleSchema (place INTEGER PRIMARY KEY, id TEXT NOT NULL UNIQUE)');
  const { KWBDatabase } = start(file);
  KWBDatabase.clear();
  expect(mockFile).toBeUndefined();

  const opening = start(file).KWBDatabase;
  const opened = opening.open();
  opening.clear();
  await opened;
  await Promise.resolve();
  expect(opening.read('VehicleSchema')).toEqual([]);
});
