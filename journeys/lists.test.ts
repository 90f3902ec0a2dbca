import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { journey, type Walker } from './journey';

const seat = ({ page }: Walker, code: string) => page.getByRole('button', { name: new RegExp(`^${code}`) }).first();
const pullDown = (walker: Walker) => walker.drag([195, 400], [0, 200]);

journey('seat map and ticket history are read again when they are pulled down', async (journey) => {
  const { walker, control, backend } = journey;
  const { tickets, histories } = backend.world;
  const ticket = tickets.find(({ customerInfo }) => customerInfo.includes('Đặng Thanh Trúc'));
  assert.ok(ticket);
  await walker.signIn('manager.demo');
  await seat(walker, 'A05').getByText('Đặng Thanh Trúc').waitFor();

  // Changed behind the service's back, so that no live update tells of it.
  ticket.customerInfo = ticket.customerInfo.replace('Thanh Trúc', 'Thanh Trà');
  await pullDown(walker);
  await seat(walker, 'A05').getByText('Đặng Thanh Trà').click();
  await walker.see('A05, A06, A07');

  await walker.tap(vi.action_history_ticket);
  await walker.see(/\| seller.demo$/);
  histories.get(ticket.id)?.forEach((change) => Object.assign(change, { user: 'ketoan' }));
  await pullDown(walker);
  await walker.see(/\| ketoan$/);

  await control('next', { path: '/opx/v1/booking/history', status: 500, body: {} });
  await pullDown(walker);
  await walker.tap(vi.message_alert_request);
  await walker.text(vi.message_alert_request).waitFor({ state: 'detached' });
  await walker.see(/\| ketoan$/);
});

/** Only the second floor is in view, and in the middle. */
function isSecondFloorAlone(): boolean {
  const seats = Array.from(document.querySelectorAll('[role=button][aria-label]')).flatMap((button) => {
    const code = button.getAttribute('aria-label') ?? '';
    const { left, right } = button.getBoundingClientRect();
    return /^[AB]\d\d/.test(code) && right > 0 && left < innerWidth ? [{ code, middle: (left + right) / 2 }] : [];
  });
  const middle = seats.find(({ code }) => code.startsWith('B02'))?.middle ?? 0;
  return seats.every(({ code }) => code.startsWith('B')) && Math.abs(middle - innerWidth / 2) < 1;
}

journey('a window that becomes wider goes on showing one floor', async ({ walker }) => {
  const { page } = walker;
  await page.setViewportSize({ width: 360, height: 844 });
  await walker.reload();
  await walker.signIn('manager.demo');
  await page.getByRole('radio', { name: vi.text_view_grid }).click();
  await page.getByRole('tab', { name: /^Tầng 2/ }).click();
  await page.waitForFunction(isSecondFloorAlone);
  await page.setViewportSize({ width: 430, height: 844 });
  await page.waitForFunction(isSecondFloorAlone);
  assert.equal(await page.getByRole('tab', { name: /^Tầng 2/ }).getAttribute('aria-selected'), 'true');
});
