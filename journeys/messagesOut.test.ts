import assert from 'node:assert/strict';
import { join } from 'node:path';
import { vi } from '../app/core/texts/vi';
import { last } from './inFront';
import { journey, type Journey, type Walker } from './journey';

interface Posted {
  address: string;
  headers: Record<string, string>;
  body: Record<string, unknown>;
}

const posted = ({ control }: Journey) => control('sinks') as Promise<Posted[]>;
const openMenu = ({ page }: Walker) => page.getByRole('tab', { name: vi.screen_menu }).click();

/** Opens what only a remote record leads to, with its parameters. */
async function openSupport({ push, backend }: Journey) {
  const record = backend.world.remoteServices.find(({ code }) => code === 'app_config_support');
  const extras = JSON.stringify({ refId: record?.refId, defaultParam: JSON.stringify(record?.defaultParam) });
  await push({ how: 'tap', data: { extras } });
}

journey(
  'an opinion, a call for help and a notice to two passengers go out, each once and without a token',
  async (journey) => {
    const { walker, control } = journey;
    const { page } = walker;
    await walker.signIn('manager.demo');
    await openMenu(walker);

    await walker.tap(vi.action_rating);
    await last(walker, vi.button_send).click();
    await walker.see(vi.error_empty_rating);
    await walker.see(vi.error_empty_description);
    await last(walker, '4 / 5').click();
    await page.getByPlaceholder(vi.placeholder_enter_description).fill(' Thêm báo cáo theo ca ');
    await last(walker, vi.button_send).click();
    await walker.see(vi.message_alert_send_rating);
    await last(walker, vi.button_close.toUpperCase()).click();

    await openSupport(journey);
    await page.getByRole('radio', { name: vi.text_idea }).click();
    await page.getByPlaceholder(vi.placeholder_message).fill('Sơ đồ ghế mở chậm');
    await control('next', { path: '/sinks/support', status: 500 });
    await last(walker, vi.button_send).click();
    await walker.see(vi.message_alert_request);
    await last(walker, vi.button_close.toUpperCase()).click();
    await last(walker, vi.button_send).click();
    await walker.see(vi.message_alert_send_feedback);
    await last(walker, vi.button_close.toUpperCase()).click();

    await walker.tap(vi.action_manage_passenger);
    await walker.tap(vi.text_send_notification);
    await page.getByPlaceholder(vi.placeholder_title).fill('Khai trương tuyến mới');
    await page.getByPlaceholder(vi.placeholder_message).last().fill('Giảm 10% tuần đầu');
    await page.getByPlaceholder(vi.placeholder_account).fill('lan.khach,minh.khach');
    const chooser = page.waitForEvent('filechooser');
    await last(walker, vi.input_image).click();
    await walker.text(vi.action_select_galley).click();
    await (await chooser).setFiles(join(process.cwd(), 'app/assets/launcher/mark.png'));
    await page.getByRole('img', { name: vi.input_image }).waitFor();

    // Without its picture a notice stays here: it could not be taken back.
    await control('next', { path: '/sinks/pictures', status: 500 });
    await last(walker, vi.button_send).click();
    await walker.see(vi.message_alert_request);
    await last(walker, vi.button_close.toUpperCase()).click();
    assert.equal((await posted(journey)).filter(({ address }) => address === '/sinks/push-notices').length, 0);
    await last(walker, vi.button_send).click();
    await walker.see(vi.message_alert_send_notification);

    const all = await posted(journey);
    assert.deepEqual(
      all.map(({ address }) => address),
      ['/sinks/ratings', '/sinks/support', '/sinks/pictures', '/sinks/push-notices'],
    );
    const [rating, support, picture, notice] = all.map(({ body }) => body);
    assert.deepEqual(rating, {
      'entry.1000000017': '101',
      'entry.1000000018': rating?.['entry.1000000018'],
      'entry.1000000019': 'manager.demo',
      'entry.1000000020': 'ORN',
      'entry.1000000021': '4',
      'entry.1000000022': ' Thêm báo cáo theo ca ',
    });
    assert.ok(rating?.['entry.1000000018']);
    assert.equal(support?.text, 'Sơ đồ ghế mở chậm');
    assert.doesNotMatch(JSON.stringify(support), /accessory/);
    assert.match(String(picture?.image), /^\/9j\//);
    assert.deepEqual(notice?.include_aliases, { external_id: ['lan.khach', 'minh.khach'] });
    assert.match(String(notice?.big_picture), /\/sinks\/pictures\/3$/);
    const secrets = /bearer|token|cookie|eyJ/i;
    assert.deepEqual(
      all.filter(({ headers, body }) => secrets.test(JSON.stringify([headers, body.text ?? '']))),
      [],
    );
  },
);
