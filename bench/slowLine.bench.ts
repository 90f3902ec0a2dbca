import type { Browser, Page } from 'playwright-core';
import { startBackend } from '../backend/server';
import { idleLine } from './idleLine';
import { buildProgram, newPage, openBrowser } from './openPage';

/** How long each answer of a service is held back: long enough for what else the machine does not to count. */
const DELAY = 3000;
const PATIENCE = 60_000;

interface User {
  title: string;
  username: string;
  goals: Readonly<Record<Step, number>>;
}

const users: readonly User[] = [
  { title: 'by routes', username: 'manager.demo', goals: { 'sign-in': 5, reload: 2, 'another day': 1 } },
  { title: 'by stretches', username: 'admin.kwb', goals: { 'sign-in': 7, reload: 3, 'another day': 2 } },
];

type Step = 'sign-in' | 'reload' | 'another day';

/** The buttons beside the date name the day before and the day after. */
const nextDay = (page: Page) =>
  page
    .getByRole('button', { name: /^\d\d\/\d\d\/\d{4}$/ })
    .last()
    .click();

/** Taps free seats, one after the other, until one is picked. */
const pickSeat = (page: Page) =>
  page.waitForFunction(
    () => {
      const seats = Array.from(document.querySelectorAll<HTMLElement>('[role=button][aria-selected]'));
      if (seats.some(({ ariaSelected }) => ariaSelected === 'true')) return true;
      const free = seats.filter(({ ariaLabel, textContent }) => textContent === ariaLabel);
      free[Math.floor(performance.now() / 100) % free.length]?.click();
      return false;
    },
    undefined,
    { polling: 100, timeout: PATIENCE },
  );

async function walk(browser: Browser, webApp: string, { username }: User, delay: number) {
  const backend = await startBackend({ webApp });
  const page = await newPage(browser);
  page.setDefaultTimeout(PATIENCE);
  await page.goto(backend.url);
  await page.getByTestId('username').fill(username);
  await page.getByTestId('password').fill('demo1234');
  const next = { path: '/*', delay, times: 100_000 };
  if (delay) await fetch(`${backend.url}/control/next`, { method: 'POST', body: JSON.stringify(next) });

  const quiet = idleLine(page);

  const times = new Map<Step, number>();
  async function time(step: Step, start: () => Promise<unknown>) {
    const begun = Date.now();
    await start();
    await pickSeat(page);
    times.set(step, Date.now() - begun);
    await quiet();
    // Lets go of what was picked.
    await page.keyboard.press('Escape');
  }
  await time('sign-in', () => page.getByTestId('sign-in').click());
  await time('reload', () => page.reload());
  // Tomorrow's departures show special cases, on some of which nothing can be picked.
  await nextDay(page);
  await quiet();
  await time('another day', () => nextDay(page));
  await page.context().close();
  await backend.close();
  return times;
}

async function measure() {
  const webApp = await buildProgram('app');
  const browser = await openBrowser();
  console.log(
    '\nSeconds until a free seat takes a tap, each answer held back by one second, without the app’s own time',
  );
  for (const user of users) {
    const own = await walk(browser, webApp, user, 0);
    const slow = await walk(browser, webApp, user, DELAY);
    for (const [step, goal] of Object.entries(user.goals) as [Step, number][]) {
      const waits = Math.round(((slow.get(step) ?? 0) - (own.get(step) ?? 0)) / DELAY);
      console.log(
        `${waits <= goal ? '✓' : '✗'} ${String(waits).padStart(6)} (goal ${goal})  ${step}, selling ${user.title}`,
      );
    }
  }
  await browser.close();
}

void measure();
