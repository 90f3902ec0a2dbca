import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { journey } from './journey';

journey("the browser's back button closes a dialog, then the tab, then the page", async ({ walker }) => {
  const { page } = walker;
  const tab = (name: string) => page.getByRole('tab', { name });
  await walker.signIn('manager.demo');
  await tab(vi.screen_menu).click();
  await walker.tap(vi.action_logout);
  await walker.see(vi.message_alert_logout);

  await page.goBack();
  await walker.text(vi.message_alert_logout).waitFor({ state: 'detached' });
  assert.equal(await tab(vi.screen_menu).getAttribute('aria-selected'), 'true');

  await page.goBack();
  await page.locator(`[role=tab][aria-selected=true][aria-label="${vi.screen_trip_diagram}"]`).waitFor();

  await page.goBack();
  await page.waitForURL('about:blank');
});
