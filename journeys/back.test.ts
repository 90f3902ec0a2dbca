import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { journey } from './journey';

journey(
  "the browser's back button closes a dialog, leaves the tab, drops the chosen seats, and closes the page",
  async ({ walker }) => {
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
    await page.getByRole('radio', { name: vi.text_view_grid }).click();
    await page.getByRole('button', { name: 'A12', exact: true }).click();
    await walker.see('1 vé: A12');

    await page.goBack();
    await walker.text('1 vé: A12').waitFor({ state: 'detached' });
    await tab(vi.screen_menu).waitFor();

    await page.goBack();
    await page.waitForURL('about:blank');
  },
);
