import type { Page, Request } from 'playwright-core';
import { startBackend } from '../backend/server';
import { idleLine } from './idleLine';
import { buildProgram, newPage, openBrowser } from './openPage';

/** How long each answer is held back: long enough for what else the machine does not to count. */
const DELAY = 3000;

interface Step {
  title: string;
  /** How many requests it takes; */
  requests: number;
  /** all of them at once unless told, so that nobody waits for more than one answer. */
  answers?: number;
  go: (page: Page) => Promise<void>;
}

const steps: readonly Step[] = [
  {
    title: 'the overview is opened',
    requests: 16,
    go: (page) => page.getByRole('tab', { name: 'Tổng quan', exact: true }).click(),
  },
  {
    title: 'the seats of the day are opened',
    requests: 2,
    go: (page) => page.getByRole('tab', { name: 'Bán vé', exact: true }).click(),
  },
  {
    title: 'the dashboard is opened: its list of charts comes first',
    requests: 39,
    answers: 2,
    go: (page) => page.getByRole('tab', { name: 'Toàn nhà xe', exact: true }).click(),
  },
  {
    title: 'another range is chosen on the dashboard',
    requests: 24,
    go: (page) => page.getByRole('button', { name: '7 ngày trước', exact: true }).click(),
  },
];

/** Pictures come after what names them. */
const isQuestion = (request: Request) => ['xhr', 'fetch'].includes(request.resourceType());

async function measure() {
  const backend = await startBackend({ webApp: await buildProgram('app') });
  const browser = await openBrowser();
  const page = await newPage(browser);
  const quiet = idleLine(page);
  await page.goto(backend.url);
  await page.getByTestId('username').fill('manager.demo');
  await page.getByTestId('password').fill('demo1234');
  await page.getByTestId('sign-in').click();
  await page.getByRole('tab', { name: 'Tổng quan', exact: true }).waitFor();
  await quiet();
  const next = { path: '/*', delay: DELAY, times: 100_000 };
  await fetch(`${backend.url}/control/next`, { method: 'POST', body: JSON.stringify(next) });

  console.log('\nAnswers that follow each other on a slow line, and requests');
  for (const { title, requests, answers: most = 1, go } of steps) {
    const begun = Date.now();
    const asked: number[] = [];
    const ask = (request: Request) => isQuestion(request) && asked.push(Date.now() - begun);
    page.on('request', ask);
    // Buttons act once their presses have paused; where nothing is asked, this fails.
    await Promise.all([page.waitForRequest(isQuestion), go(page)]);
    await quiet();
    page.off('request', ask);
    // Browsers send a few at a time; what counts is when the app asked.
    const answers = Math.floor(Math.max(...asked) / DELAY) + 1;
    const isMet = answers <= most && asked.length <= requests;
    console.log(
      `${isMet ? '✓' : '✗'} ${String(answers).padStart(6)} answers (goal ${most}), ${asked.length} requests (goal ${requests})  ${title}`,
    );
  }
  await browser.close();
  await backend.close();
}

void measure();
