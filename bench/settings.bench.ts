import type { Browser } from 'playwright-core';
import { vi } from '../app/core/texts/vi';
import { startBackend } from '../backend/server';
import { idleLine } from './idleLine';
import { buildProgram, newPage, openBrowser, slowDown } from './openPage';

/** How long each answer of a service is held back: long enough for what else the machine does not to count. */
const DELAY = 3000;
const PATIENCE = 60_000;
const SAVE = 'saving the booking sheet, until it is said to be saved';

const goals: Readonly<Record<string, number>> = {
  [vi.text_driver_app]: 0,
  [vi.text_booking_sheet]: 0,
  [vi.text_setting_account]: 0,
  [vi.text_setting_notification]: 0,
  [vi.text_setting_CGX]: 0,
  [SAVE]: 2,
};

async function walk(browser: Browser, webApp: string, delay: number) {
  const backend = await startBackend({ webApp });
  const page = await newPage(browser);
  page.setDefaultTimeout(PATIENCE);
  await slowDown(page);
  const quiet = idleLine(page);
  await page.goto(backend.url);
  await page.getByTestId('username').fill('manager.demo');
  await page.getByTestId('password').fill('demo1234');
  await page.getByTestId('sign-in').click();

  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
  await page.getByRole('tab', { name: vi.screen_menu }).click();
  await button(vi.action_system_setting).click();
  const times = new Map<string, number>();
  const time = async (name: string, press: () => Promise<void>, isDone: () => Promise<void>) => {
    const begun = performance.now();
    await press();
    await isDone();
    times.set(name, performance.now() - begun);
  };
  const forms = Object.keys(goals).filter((name) => name !== SAVE);
  const open = async (name: string) => {
    await time(
      name,
      () => button(name).click(),
      () => page.getByRole('switch').first().waitFor(),
    );
  };
  const goBack = () => button(vi.button_back).click();
  // Their code comes with the first opening.
  for (const name of forms) {
    await open(name);
    await goBack();
  }
  await quiet();
  const next = { path: '/*', delay, times: 100_000 };
  if (delay) await fetch(`${backend.url}/control/next`, { method: 'POST', body: JSON.stringify(next) });
  for (const name of forms) {
    await open(name);
    await goBack();
  }
  await open(vi.text_booking_sheet);
  // A browser sends few requests at a time, and those of the opened forms would be waited for too.
  await quiet();
  await page.getByRole('switch', { name: vi.text_hide_cancel_ticket }).click();
  await time(
    SAVE,
    () => button(vi.button_save).click(),
    () => page.getByText(vi.toast_setting_saved).waitFor(),
  );
  await page.context().close();
  await backend.close();
  return times;
}

async function measure() {
  const webApp = await buildProgram('app');
  const browser = await openBrowser();
  const own = await walk(browser, webApp, 0);
  const slow = await walk(browser, webApp, DELAY);
  await browser.close();
  console.log('\nAnswers that a manager waits for, one after the other, in the company’s settings');
  for (const [step, goal] of Object.entries(goals)) {
    const waits = Math.round(((slow.get(step) ?? 0) - (own.get(step) ?? 0)) / DELAY);
    console.log(`${waits <= goal ? '✓' : '✗'} ${String(waits).padStart(6)} (goal ${goal})  ${step}`);
  }
}

void measure();
