import assert from 'node:assert/strict';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import { vi } from '../app/core/texts/vi';
import { journey, type Walker } from './journey';

const KIT = 'dist/kit';

const open = (walker: Walker, title: string) => walker.page.getByTestId(`open-${title}`).click();
const reported = async (walker: Walker, title: string) =>
  JSON.parse((await walker.page.getByTestId(`value-${title}`).textContent()) || 'null') as unknown;
const sheet = (walker: Walker) => walker.page.getByRole('dialog');
const day = (walker: Walker, date: string) => sheet(walker).getByRole('button', { name: date }).first();

journey(
  'a plate is found without its dash and dot, and no third driver can be chosen',
  async ({ walker }) => {
    await open(walker, 'Biển số');
    await sheet(walker).getByRole('textbox').fill('51b123');
    await sheet(walker).getByText('51B-123.45').click();
    await sheet(walker).waitFor({ state: 'detached' });
    assert.deepEqual(await reported(walker, 'Biển số'), { id: '1', license: '51B-123.45' });

    await open(walker, 'Hai tài xế');
    for (const name of ['Đặng Quỳnh Anh', 'Nguyễn Văn Đức']) await sheet(walker).getByText(name).click();
    assert.ok(await sheet(walker).getByRole('button', { name: 'Lê Hoàng Phúc' }).isDisabled());
    const chosen = (await reported(walker, 'Hai tài xế')) as { name: string }[];
    assert.deepEqual(
      chosen.map(({ name }) => name),
      ['Đặng Quỳnh Anh', 'Nguyễn Văn Đức'],
    );
  },
  KIT,
);

journey(
  'a list that was scrolled is searched by a whole word',
  async ({ walker }) => {
    const { page } = walker;
    await open(walker, 'Hai tài xế');
    await page.waitForTimeout(300); // the sheet slides in
    await sheet(walker).getByText('Lê Hoàng Phúc').hover();
    await page.mouse.wheel(0, 300);
    await sheet(walker).getByRole('textbox').click();
    await page.keyboard.type('phuc', { delay: 80 });
    assert.equal(await sheet(walker).getByRole('textbox').inputValue(), 'phuc');
  },
  KIT,
);

journey(
  'a range runs over two months, turns round when its end lies first, and stays inside the window',
  async ({ walker }) => {
    await open(walker, 'Khoảng ngày');
    await day(walker, '10/04/2024').click();
    await day(walker, '25/03/2024').click();
    await sheet(walker).waitFor({ state: 'detached' });
    const range = { fromDate: '2024-03-25', toDate: '2024-04-10' };
    assert.deepEqual(await reported(walker, 'Khoảng ngày'), range);

    await open(walker, 'Một ngày');
    await sheet(walker).getByRole('button', { name: vi.button_back }).first().click();
    assert.equal(await day(walker, '29/02/2024').getAttribute('aria-disabled'), 'true');
  },
  KIT,
);

journey(
  'an empty birthday stays empty when its wheels were only looked at',
  async ({ walker }) => {
    await open(walker, 'Ngày sinh');
    await sheet(walker).waitFor();
    await walker.page.keyboard.press('Escape');
    await sheet(walker).waitFor({ state: 'detached' });
    assert.equal(await reported(walker, 'Ngày sinh'), '');
  },
  KIT,
);

journey(
  'a wheel that is turned past its limit turns back',
  async ({ walker }) => {
    const { page } = walker;
    await open(walker, 'Giờ đón');
    const hours = page.getByTestId('wheel-HH');
    const rows = () => hours.evaluate((wheel) => Math.round(wheel.scrollTop / 41));
    const turn = async (by: number) => {
      await hours.hover();
      await page.mouse.wheel(0, by * 41);
    };
    await page.waitForTimeout(300); // the sheet slides in
    assert.equal(await rows(), 9);
    for (const _again of [1, 2]) {
      await turn(-6);
      await page.getByTestId('value-Giờ đón').getByText('08:00').waitFor();
      await page.waitForTimeout(600); // the wheel rests, and rolls back
      assert.equal(await rows(), 8);
    }
  },
  KIT,
);

journey(
  'with the keyboard alone a wheel is turned and stays there, and one comes back to where one was',
  async ({ walker }) => {
    const { keyboard } = walker.page;
    const button = walker.page.getByTestId('open-Một ngày');
    const hasFocus = (place: typeof button) => place.evaluate((element) => element === document.activeElement);
    await walker.page.getByTestId('open-Giờ đón').focus();
    await keyboard.press('Enter');
    await sheet(walker).waitFor();
    for (const key of ['Tab', 'Tab', 'ArrowDown']) await keyboard.press(key);
    await walker.page.getByTestId('value-Giờ đón').getByText('10:05').waitFor();
    await walker.page.waitForTimeout(1000); // long enough to roll back
    assert.equal(await reported(walker, 'Giờ đón'), '10:05');
    await keyboard.press('Escape');
    await sheet(walker).waitFor({ state: 'detached' });

    await button.focus();
    await keyboard.press('Enter');
    await sheet(walker).waitFor();
    await keyboard.press('Shift+Tab');
    assert.equal(await hasFocus(day(walker, '31/03/2024')), true);
    await keyboard.press('Tab');
    assert.equal(await hasFocus(sheet(walker).getByRole('button', { name: vi.button_close })), true);
    await keyboard.press('Enter');
    await sheet(walker).waitFor({ state: 'detached' });
    assert.equal(await hasFocus(button), true);
  },
  KIT,
);

journey(
  'every sheet closes by its button, the backdrop, the Escape key and a swipe',
  async ({ walker }) => {
    const { page } = walker;
    const ways: Record<string, () => Promise<unknown>> = {
      button: () => sheet(walker).getByRole('button', { name: vi.button_close }).click(),
      backdrop: () => page.mouse.click(195, 60),
      escape: () => page.keyboard.press('Escape'),
      swipe: async () => {
        const box = await page.getByTestId('sheet-header').boundingBox();
        assert.ok(box);
        await page.mouse.move(box.x + box.width / 2, box.y + 20);
        await page.mouse.down();
        await page.mouse.move(box.x + box.width / 2, box.y + 200, { steps: 8 });
        await page.mouse.up();
      },
    };
    for (const title of ['Biển số', 'Một ngày', 'Địa chỉ máy in']) {
      for (const close of Object.values(ways)) {
        await open(walker, title);
        await sheet(walker).waitFor();
        await page.waitForTimeout(300); // the sheet slides in
        await close();
        await sheet(walker).waitFor({ state: 'detached' });
      }
    }
  },
  KIT,
);

journey(
  'the browser is told what is checked and selected',
  async ({ walker: { page } }) => {
    const box = (checked: boolean) => page.getByRole('checkbox', { name: 'Xuất chứng từ', checked, disabled: false });
    await box(true).click();
    await box(false).waitFor();
    await page.getByRole('radio', { name: 'Khổ 80 mm', checked: true }).waitFor();
    await page.getByRole('tab', { name: 'Đã đặt' }).click();
    await page.getByRole('tab', { name: 'Đã đặt', selected: true }).waitFor();
  },
  KIT,
);

test('no release bundle contains the kit page', () => {
  const folder = 'dist/web/_expo/static/js/web';
  const programs = readdirSync(folder).map((name) => readFileSync(join(folder, name), 'utf8'));
  assert.equal(
    programs.some((program) => program.includes('Hai tài xế')),
    false,
  );
});
