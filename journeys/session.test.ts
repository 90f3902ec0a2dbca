/*
 * Checks whose name an action carries and what stays on a device after a session. Two tabs hold
 * two users, each cancels a ticket, and the browser's stored database is searched for passenger
 * data before and after both sign out. The second journey ends the session at the service instead,
 * and expects that pushes stop reaching the device and that a notice opened while signed out does
 * not surface after the next sign-in.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { journey, type Journey, type Walker, until } from './journey';
import { cancelSelected } from './onMap';

const seat = ({ page }: Walker, code: string) => page.getByRole('button', { name: new RegExp(`^${code}`) }).first();

async function signOut(walker: Walker) {
  await walker.page.getByRole('tab', { name: vi.screen_menu }).click();
  await walker.tap(vi.action_logout);
  await walker.tap(vi.button_ok.toUpperCase());
  await walker.page.getByTestId('username').waitFor();
}

/** Which of the texts stand in the file that the browser keeps for the app's database. */
const foundInFile = ({ page }: Walker, texts: string[]) =>
  page.evaluate(async (wanted) => {
    const files = await new Promise<IDBDatabase>((resolve) => {
      const opening = indexedDB.open('databases');
      opening.onsuccess = () => resolve(opening.result);
    });
    const file = await new Promise<Uint8Array>((resolve) => {
      const reading = files.transaction('files').objectStore('files').get('company.db');
      reading.onsuccess = () => resolve(reading.result);
    });
    // An open connection would block the app from deleting or upgrading this database later.
    files.close();
    // Bytes that are no valid UTF-8 turn into replacement characters instead of throwing, so plain
    // texts can be found inside a binary file.
    const content = new TextDecoder().decode(file);
    return wanted.filter((text) => content.includes(text));
  }, texts);

/** Names, phones and plates that the company's lists hold. */
function secretsOf({ backend }: Journey) {
  const { vehicles, people } = backend.world;
  return [...vehicles.map(({ license }) => license), ...people.flatMap(({ name, phone }) => [name, phone])];
}

journey('two users in two tabs act in their own names, and leave nothing on the device', async (journey) => {
  const { walker, control, backend } = journey;
  // The phone ends in the seat's digits, 01 for B01 and 02 for B02, so the two buyers do not share
  // a number.
  const sell = (code: string, name: string) =>
    control('sell', { user: 'manager.demo', case: 'today', seats: [code], phone: `09091231${code.slice(1)}`, name });
  await sell('B01', 'Khách Một');
  await sell('B02', 'Khách Hai');

  const other = await walker.openTab();
  await walker.signIn('manager.demo');
  await seat(walker, 'B01').waitFor();
  await other.signIn('seller.demo');
  await other.page.getByRole('dialog').getByRole('button').nth(1).click();
  await seat(other, 'B02').waitFor();

  const cancel = async (tab: Walker, code: string) => {
    // The reload makes the tab take up its user again after the other tab has signed in; a user
    // mixed up between the tabs would show in the history.
    await tab.reload();
    await seat(tab, code).click();
    await cancelSelected(tab);
    await tab.see(vi.toast_cancel_ticket);
  };
  await cancel(walker, 'B01');
  await cancel(other, 'B02');
  const cancelledBy = (name: string) => {
    const ticket = backend.world.tickets.find(({ customerInfo }) => customerInfo.includes(name));
    return backend.world.histories.get(ticket?.id ?? 0)?.at(-1)?.user;
  };
  assert.deepEqual([cancelledBy('Khách Một'), cancelledBy('Khách Hai')], ['manager.demo', 'seller.demo']);

  const secrets = secretsOf(journey);
  // The data must be seen in the file first, or finding nothing at the end would prove nothing.
  await until('the device kept what it read', async () => (await foundInFile(walker, secrets)).length > 0);
  await signOut(walker);
  // The first tab is signed out by now, yet this one must still know its own user. The file is
  // searched for leftovers after both have left.
  await other.page.getByRole('tab', { name: vi.screen_menu }).click();
  await other.see('Trần Ngọc Bảo Châu');
  await signOut(other);
  await until('the device kept nothing of it', async () => (await foundInFile(other, secrets)).length === 0);
});

journey('a session that the account service ended leaves a device that hears of no passenger', async (journey) => {
  const { walker, control, push, backend } = journey;
  const { page } = walker;
  const cancellation = { user: 'manager.demo', how: 'message', sample: 'cancelled_ticket' };
  await walker.signIn('manager.demo');
  await push(cancellation);
  await page.getByTestId('notice').waitFor();

  // Both the sessions at the service and the expiry stored in the tab are changed before the
  // reload, which then has to end in the alert.
  await control('end-sessions', { user: 'manager.demo' });
  await page.evaluate(() => sessionStorage.setItem('app/@user_expired', '1'));
  await walker.reload();
  await walker.see(vi.message_alert_auth);
  await walker.tap(vi.button_ok.toUpperCase());
  await page.getByTestId('username').waitFor();
  // The sign-in form may show before the device is struck off, so the push is repeated until it
  // reaches nobody.
  await until('no push reached the device any more', async () => {
    const { reached } = (await control('push', cancellation)) as { reached: number };
    return reached === 0;
  });

  const { open } = (await control('push', { how: 'launch', sample: 'cancelled_ticket' })) as { open: string };
  // The notice's address is opened while nobody is signed in, so the app could keep it back and
  // show it after the sign-in.
  await page.goto(backend.url + open);
  await walker.signIn('manager.demo');
  await seat(walker, 'A05').waitFor();
  await page.waitForTimeout(1500); // A parked notice would open by now.
  // Counting does not wait, hence the pause before it: an absent text is no proof until it has had
  // time to appear.
  assert.equal(await page.getByText(vi.screen_trip_eir).count(), 0);
});
