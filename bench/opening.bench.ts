import type { Browser } from 'playwright-core';
import { undisturbed, report } from './measure';
import { newPage, openBrowser, serve, slowDown } from './openPage';

const ROUNDS = 11;

/** The start check lets the page settle for so long before it decides where to go. */
const START_CHECK = 1000;

/** Milliseconds from the request for the page to the password's field on the screen. */
async function formShown(browser: Browser, address: string): Promise<number> {
  const page = await newPage(browser);
  await slowDown(page);
  await page.addInitScript(() => {
    new MutationObserver((_changes, observer) => {
      if (!document.querySelector('input[type="password"]')) return;
      observer.disconnect();
      requestAnimationFrame(() => performance.mark('form'));
    }).observe(document, { childList: true, subtree: true });
  });
  await page.goto(address);
  const shown = await page.waitForFunction(() => performance.getEntriesByName('form')[0]?.startTime);
  const time = (await shown.jsonValue()) ?? 0;
  await page.context().close();
  return time;
}

async function measure() {
  const [app, form] = [await serve('app'), await serve('signIn')];
  const browser = await openBrowser();
  const times = { app: [] as number[], form: [] as number[] };
  for (let round = 0; round < ROUNDS; round += 1) {
    times.app.push((await formShown(browser, app.address)) - START_CHECK);
    times.form.push(await formShown(browser, form.address));
  }
  await browser.close();
  app.close();
  form.close();
  report('Opening the page, processor slowed four times', [
    {
      title: 'until the sign-in form, less the start check, against a program with nothing but that form',
      app: undisturbed(times.app),
      bare: undisturbed(times.form),
      goal: 2.5,
      because: 'What is over the goal waits for the fonts and reads the code that all screens share.',
    },
  ]);
}

void measure();
