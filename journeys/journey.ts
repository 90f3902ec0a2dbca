import assert from 'node:assert/strict';
import { rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { after, test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { chromium, type Browser, type BrowserContext, type Locator, type Page } from 'playwright-core';
import { vi } from '../app/core/texts/vi';
import { startBackend, type Backend } from '../backend/server';

const PHONE = { width: 390, height: 844 };
/** A busy machine is no fault of the app. */
const PATIENCE = 30_000;

/** When every journey begins, in Vietnam: the same day each time, with departures behind it and before it. */
export const START = '2026-12-23 09:05';
const SHIFT = Date.parse(`${START.replace(' ', 'T')}+07:00`) - Date.now();

/** Sets the page's clock to the journey's day; it runs on from there. In a page that `sleeps` it moves on at once. */
const setClock = `{
  const Real = Date;
  let shift = ${SHIFT};
  const now = () => Real.now() + shift;
  const show = (state) => {
    Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  };
  window.sleep = (time) => {
    show('hidden');
    shift += time;
    show('visible');
  };
  window.Date = new Proxy(Real, {
    construct: (target, given, self) => Reflect.construct(target, given.length ? given : [now()], self),
    get: (target, name) => (name === 'now' ? now : Reflect.get(target, name)),
  });
}`;

/** What the browser's camera sees: nothing, until a journey holds something before it. */
const cameraPicture = join(tmpdir(), `journey-camera-${process.pid}.y4m`);
const args = [
  '--use-fake-device-for-media-stream',
  '--use-fake-ui-for-media-stream',
  `--use-file-for-fake-video-capture=${cameraPicture}`,
];

let launching: Promise<Browser> | undefined;
const browser = () => (launching ??= chromium.launch({ executablePath: process.env.CHROMIUM, args }));
after(async () => {
  await (await launching)?.close();
  rmSync(cameraPicture, { force: true });
});

/** One person with a phone of their own. */
export class Walker {
  private constructor(
    readonly page: Page,
    private readonly context: BrowserContext,
    private readonly address: string,
  ) {}

  static async arrive(address: string): Promise<Walker> {
    const context = await (
      await browser()
    ).newContext({
      viewport: PHONE,
      hasTouch: true,
      locale: 'vi-VN',
      timezoneId: 'Asia/Ho_Chi_Minh',
    });
    context.setDefaultTimeout(PATIENCE);
    await context.addInitScript(setClock);
    return new Walker(await context.newPage(), context, address);
  }

  open = () => this.page.goto(this.address);
  /** Another tab of the same browser. */
  async openTab(): Promise<Walker> {
    const tab = new Walker(await this.context.newPage(), this.context, this.address);
    await tab.open();
    return tab;
  }
  reload = () => this.page.reload();
  /** The device sleeps with the app open, and wakes again. */
  sleep = (hours: number) => this.page.evaluate(`window.sleep(${hours * 3_600_000})`);
  leave = () => this.context.close();

  /** Lets the device know where it is; without this it may not even ask. */
  async standAt(latitude: number, longitude: number) {
    await this.context.grantPermissions(['geolocation']);
    await this.context.setGeolocation({ latitude, longitude });
  }

  /** Makes the processor so many times slower, as an old phone's. */
  async slowDown(times: number) {
    const session = await this.context.newCDPSession(this.page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: times });
  }

  /** Holds a text as a QR code before the camera, from the next time that it is opened. */
  async holdCode(text: string) {
    const picture = await fetch(`${this.address}/control/qr.y4m?text=${encodeURIComponent(text)}`);
    writeFileSync(cameraPicture, Buffer.from(await picture.arrayBuffer()));
  }

  /** In sight: a screen below this one may say the same. */
  text = (text: string | RegExp): Locator => this.page.getByText(text).filter({ visible: true }).first();
  button = (name: string | RegExp): Locator =>
    this.page.getByRole('button', { name }).filter({ visible: true }).first();
  see = (text: string | RegExp) => this.text(text).waitFor();
  /** For what an earlier press may have brought as well: it has to go before this press, and to come again after it. */
  async seeAnew(text: string | RegExp, press: () => Promise<unknown>) {
    await this.text(text).waitFor({ state: 'hidden' });
    await press();
    await this.see(text);
  }
  tap = (name: string | RegExp) => this.button(name).click();
  /** Tries a failed load again, unless the live connection came back first and did so by itself. */
  tryAgain = () =>
    this.button(vi.button_try_again)
      .click({ timeout: 3000 })
      .catch(() => undefined);

  /** Moves a finger over the page: from a point, so far to the right and down. */
  async drag([x, y]: [number, number], [right, down]: [number, number]) {
    const hand = await this.context.newCDPSession(this.page);
    const touch = (type: 'touchStart' | 'touchMove', part: number) =>
      hand.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: x + right * part, y: y + down * part }] });
    const steps = Math.max(Math.abs(right), Math.abs(down)) / 20;
    await touch('touchStart', 0);
    for (let step = 1; step <= steps; step += 1) await touch('touchMove', step / steps);
    await hand.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    await hand.detach();
  }

  async signIn(username: string, password = 'demo1234') {
    await this.page.getByTestId('username').fill(username);
    await this.page.getByTestId('password').fill(password);
    await this.page.getByTestId('sign-in').click();
  }

  /** Waits until the bar shows just these tabs. */
  async seeTabs(...names: string[]) {
    await this.page.getByRole('tab', { name: names.at(-1) }).waitFor();
    await assert.doesNotReject(
      this.page.waitForFunction((wanted) => {
        const shown = Array.from(document.querySelectorAll('[role=tab][aria-label]'), (tab) =>
          tab.getAttribute('aria-label'),
        );
        return JSON.stringify(shown) === JSON.stringify(wanted);
      }, names),
      `expected the tabs ${names.join(', ')}`,
    );
  }
}

/** Looks again and again, and says what did not come when it takes too long. */
export async function until(what: string, isTrue: () => unknown) {
  const end = Date.now() + PATIENCE;
  while (!(await isTrue())) {
    assert.ok(Date.now() < end, `waited in vain until ${what}`);
    await wait(50);
  }
}

export interface Journey {
  backend: Backend;
  walker: Walker;
  /** A second person on the same back end. */
  another(): Promise<Walker>;
  /** Steers the local back end. */
  control(name: string, asked?: object): Promise<unknown>;
  /** Sends a push until it has reached so many phones: a user gets none before their phone is registered. */
  push(notice: object, phones?: number): Promise<void>;
  /** What the services were asked, without tokens and passwords. */
  requests(path: string): Promise<{ method: string; path: string; query: unknown; body: unknown }[]>;
}

/** A way through the real app, or another bundle, in a real browser, on a back end of its own. */
export function journey(title: string, walk: (journey: Journey) => Promise<void>, webApp?: string) {
  test(title, { timeout: 120_000 }, async () => {
    const backend = await startBackend({ webApp, now: START });
    const walkers: Walker[] = [];
    const arrive = async () => {
      const walker = await Walker.arrive(backend.url);
      walkers.push(walker);
      await walker.open();
      return walker;
    };
    const control = async (name: string, asked?: object) => {
      const reply = await fetch(`${backend.url}/control/${name}`, {
        method: asked ? 'POST' : 'GET',
        body: asked && JSON.stringify(asked),
      });
      assert.ok(reply.ok, `/control/${name} answered ${reply.status}`);
      return reply.json();
    };
    const push = (notice: object, phones = 1) =>
      until('a push reached its user', async () => {
        const { reached } = (await control('push', notice)) as { reached: number };
        return reached >= phones;
      });
    const requests = (path: string) =>
      control(`requests?path=${encodeURIComponent(path)}`) as ReturnType<Journey['requests']>;
    try {
      await walk({ backend, walker: await arrive(), another: arrive, control, push, requests });
    } catch (error) {
      // What the person saw when it went wrong.
      const name = title.replace(/[^a-z0-9]+/gi, '-');
      await Promise.all(
        walkers.map(({ page }, index) => page.screenshot({ path: `dist/journeys/${name}-${index}.png` })),
      );
      throw error;
    } finally {
      await Promise.all(walkers.map((walker) => walker.leave()));
      await backend.close();
    }
  });
}
