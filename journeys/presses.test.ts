import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { last, press } from './inFront';
import { journey, until, type Journey, type Walker } from './journey';

async function openMenu(walker: Walker, ...entries: string[]) {
  await walker.button(/^\d\d:\d\d$/).waitFor();
  await walker.page.getByRole('tab', { name: vi.screen_menu }).click();
  for (const entry of entries) await press(walker, entry);
}

/** Taps a place, and once more before anybody can have read what stands there by then. */
async function tapTwice({ page }: Walker, target: ReturnType<Walker['button']>) {
  const box = await target.boundingBox();
  assert.ok(box);
  const place = [box.x + box.width / 2, box.y + box.height / 2] as const;
  await page.mouse.click(...place);
  await page.waitForTimeout(700);
  await page.mouse.click(...place);
}

journey('a double tap on "allow" lets one phone in, from the list and from its page', async (all) => {
  const { walker, another, control, push, backend } = all;
  const { page } = walker;
  await walker.signIn('manager.demo');
  await openMenu(walker);
  await control('device-check', { company: 101 });
  await press(walker, vi.action_request_login);
  const cards = page.getByTestId(/^device-/);
  const allow = cards.first().getByRole('button', { name: vi.button_accept_request });
  await allow.waitFor();

  // A phone that asks while the list is open comes with its notice.
  const phone = await another();
  await phone.signIn('seller.demo');
  await phone.see(vi.message_alert_login_not_approve);
  await push({ user: 'manager.demo', how: 'tap', sample: 'login_request' });
  await cards.filter({ hasText: 'seller.demo' }).waitFor();

  const waiting = () => backend.world.devices.filter(({ status }) => status === 0).length;
  assert.equal(waiting(), 3);
  await until('the list stands still', () => allow.isEnabled());
  await tapTwice(walker, allow);
  await until('the list stands still', async () => waiting() < 3 && (await allow.isEnabled()));
  assert.equal(waiting(), 2);

  await cards.first().getByRole('button').first().click();
  await walker.see(vi.text_last_request_login);
  await tapTwice(walker, last(walker, vi.button_accept_request));
  await until('the list stands still', async () => waiting() < 2 && (await allow.isEnabled()));
  assert.equal(waiting(), 1);
});

const settingsOf = ({ backend }: Journey, group: string) => backend.world.settings.get(101)?.[group];

journey('"save" and "back" in one breath save, and who sells one route leaves the reminders of all', async (all) => {
  const { walker, control } = all;
  const { page } = walker;
  // This agent sells one route alone, and it is the only one that staff are reminded of.
  await control('rights', { user: 'agent.demo', grant: ['30006'] });
  await control('setting', { company: 101, group: 'NOTI', values: { trips_reminder: '112' } });
  await walker.signIn('agent.demo');
  await openMenu(walker, vi.action_system_setting, vi.text_setting_notification);
  const before = settingsOf(all, 'NOTI');
  await page.getByRole('switch', { name: vi.action_remind_maintain_vehicle }).click();
  await control('next', { path: '/opx/v1/company/*', method: 'GET', delay: 1000 });
  await press(walker, vi.button_save);
  await press(walker, vi.button_back);
  await walker.button(vi.text_setting_CGX).waitFor();
  await walker.see('Lưu cấu hình thành công');
  assert.deepEqual(settingsOf(all, 'NOTI'), { ...before, vehicle_management_maintenance: 1 });
});
