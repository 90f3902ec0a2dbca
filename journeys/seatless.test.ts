import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { last } from './inFront';
import { journey, until, type Walker } from './journey';

async function chooseETicket(walker: Walker) {
  const { page } = walker;
  await walker.tap(vi.text_quickly_booking);
  await page.getByRole('tab', { name: vi.action_invoice_ticket }).last().click();
  const form = page.getByRole('radio', { name: /Sài Gòn - Đà Lạt/ });
  await form.last().click();
}

journey('the trip moves while e-tickets without a seat are issued, and their papers still come', async (journey) => {
  const { walker, backend, control } = journey;
  const { page } = walker;
  const { buckets } = backend.world;
  await walker.signIn('manager.demo');
  await chooseETicket(walker);
  await control('next', { path: '/invoice/v1/invoice/count', delay: 3000 });
  await last(walker, vi.action_export_ticket).click();
  await last(walker, 'Xuất và In vé').click();
  await until('a batch was made', () => buckets.length === 1);
  await control('trip', { user: 'dispatcher.demo', case: 'today', to: '11:45' });
  await walker.see(/^11:45 \|/);
  await walker.see('Mẫu 80mm');
  await page.goBack();

  // Its form stands for the actual price, which nobody knows here; and the numbers run on.
  for (const number of [2, 3]) {
    await last(walker, vi.action_print_ticket).click();
    const ticket = page.frameLocator('iframe').locator('.ticket');
    await ticket.getByText(`Ghế ${number}`).waitFor();
    assert.doesNotMatch(await ticket.innerText(), /^-?\d+ đ/m);
    await page.goBack();
  }
  assert.deepEqual(
    buckets.map(({ departure, firstNumber }) => [departure.time, firstNumber]),
    [1, 2, 3].map((number) => ['11:45', number]),
  );
});

journey('whoever presses again before a slow answer gets the papers of both tickets', async (journey) => {
  const { walker, control, requests } = journey;
  const { page } = walker;
  const sell = async () => {
    await chooseETicket(walker);
    await last(walker, vi.action_print_ticket).click();
  };
  await walker.signIn('manager.demo');
  await control('next', { path: '/invoice/v1/bucket', method: 'POST', delay: 8000 });
  await sell();
  await until('a ticket was asked for', async () =>
    (await requests('/invoice/v1/bucket')).some(({ method }) => method === 'POST'),
  );
  await page.goBack();
  await sell();
  const seesPaper = (number: number) =>
    page.frameLocator('iframe >> visible=true').getByText(`Ghế ${number}`).waitFor();
  await seesPaper(2);
  await page.goBack();
  await seesPaper(1);
});

journey('whoever gives up before the e-tickets are printed, and begins anew, gets the same ones', async (journey) => {
  const { walker, backend, control } = journey;
  const { page } = walker;
  await walker.signIn('manager.demo');
  await chooseETicket(walker);
  await control('next', { path: '/invoice/v1/invoice/count', status: 503 });
  const issue = async () => {
    await last(walker, vi.action_export_ticket).click();
    await last(walker, 'Xuất và In vé').click();
  };
  await issue();
  const failure = page.getByRole('alertdialog');
  await failure.getByRole('button').click();
  await failure.waitFor({ state: 'detached' });
  await last(walker, vi.button_close).click();
  await issue();
  await walker.see('Mẫu 80mm');
  assert.equal(backend.world.buckets.length, 1);
});
