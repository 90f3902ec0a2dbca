import { database } from '@/platform/database';
import { KWBDatabase } from '@/data/database';
import { disk } from './natives/database';

const shift = (id: string) => ({ id, name: `Shift ${id}`, timeStart: '', timeEnd: '' });
const names = () => KWBDatabase.read('ShiftSchema').map(({ name }) => name);

afterEach(() => {
  disk.isFull = false;
});

test('a full phone keeps what it reads as long as the app is open, and begins anew at the next start', async () => {
  await KWBDatabase.open();
  KWBDatabase.create('ShiftSchema', [shift('1')]);
  disk.isFull = true;
  expect(KWBDatabase.create('ShiftSchema', [shift('2')])).toBe('changed');
  expect(names()).toEqual(['Shift 1', 'Shift 2']);
  const next = await database.open('company.db');
  expect(next.rows('SELECT name FROM sqlite_master')).toEqual([]);
});
