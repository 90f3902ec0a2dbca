/*
 * Checks when `setPassword` counts a change as done and when it updates the sign-in that the
 * device remembers. Nothing is reset between the tests: the second one relies on the 'Seller2026'
 * that the first leaves behind.
 */
import { control, openCompany, signIn } from '../testing/company';
import { lastSignIn } from '@/core/session';
import type { Backend } from '../../../backend/server';
import { setPassword } from '.';

let backend: Backend;
beforeAll(async () => {
  backend = await openCompany();
  await signIn('seller.demo');
  lastSignIn.save({ username: 'seller.demo', password: 'demo1234' });
});
afterAll(() => backend.close());

const own = { username: 'seller.demo', password: 'demo1234', newPassword: ' Seller2026 ' };

test('a password whose answer got lost counts, and the device signs in with it next time', async () => {
  expect(await setPassword({ ...own, password: 'wrong' })).toMatchObject({ ok: false, status: 400 });
  expect(lastSignIn.read()?.password).toBe('demo1234');
  await control('next', { path: '/account/v1/user/changepassword', lose: true });
  // The repeated request gives the new password as the present one, and its success replaces the
  // doubtful reply. The blanks around it are cut off before sending and saving.
  expect((await setPassword(own)).ok).toBe(true);
  expect(lastSignIn.read()?.password).toBe('Seller2026');
});

test('the password of somebody else leaves what the device remembers alone', async () => {
  await signIn('manager.demo');
  await control('next', { path: '/account/v1/user/changepassword', lose: true });
  // Without a present password the repeat is the same request again.
  const reply = await setPassword({ id: '5014', username: 'dispatcher.demo', newPassword: 'Dispatch1' });
  expect([reply.ok, lastSignIn.read()?.username, lastSignIn.read()?.password]).toEqual([
    true,
    'seller.demo',
    'Seller2026',
  ]);
});
