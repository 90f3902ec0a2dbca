import assert from 'node:assert/strict';
import { removeAlias } from '../app/core/text/folding';
import { vi } from '../app/core/texts/vi';
import { journey, until, type Journey } from './journey';

const [type, toList] = ['Sai giờ', 'Xem danh sách sự cố'];
const verdicts = /Rất tốt|Cần chú ý|Nguy hiểm|Xin chúc mừng|Không tìm thấy/;

async function signIn({ walker }: Journey) {
  await walker.signIn('manager.demo');
  await walker.button(/^\d\d:\d\d$/).waitFor();
}

const tapNotice = ({ push }: Journey, notice: object) => push({ user: 'manager.demo', how: 'tap', ...notice });

async function openScore(journey: Journey) {
  await tapNotice(journey, { sample: 'operator_problems_score' });
  await journey.walker.page.getByTestId('verdict').waitFor();
}

/** All incidents of the list, from top to bottom. */
async function listed({ page }: Journey['walker']) {
  const found = new Set<string>();
  const cards = page.getByTestId(/^problem-/);
  await cards.first().waitFor();
  await page.mouse.move(195, 600);
  for (let step = 0; step < 15; step += 1) {
    for (const id of await cards.evaluateAll((all) => all.map((card) => card.getAttribute('data-testid') ?? '')))
      found.add(id);
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(150);
  }
  return found.size;
}

/** How far the list was moved up. */
const scrolled = ({ page }: Journey['walker']) =>
  page
    .getByTestId(/^problem-/)
    .first()
    .evaluate((card) => {
      let sum = 0;
      for (let around = card.parentElement; around; around = around.parentElement) sum += around.scrollTop;
      return sum;
    });

journey('the notice of the score leads to what is behind it', async (journey) => {
  const { walker, backend } = journey;
  const { page } = walker;
  const tab = (name: string) => page.getByRole('tab', { name, selected: true });
  await signIn(journey);
  // A list that lies open below is to come back for other incidents.
  const extras = JSON.stringify({ refId: 'Problem', defaultParam: JSON.stringify({ metric: '16512' }) });
  await tapNotice(journey, { data: { extras } });
  await tab('Giá tiền thay đổi').waitFor();

  await openScore(journey);
  await walker.see('Cần chú ý');
  await walker.see('Chuyển sang bán offline 2 tuần');
  await walker.see('Còn 9 ngày');

  await walker.tap(type);
  const sheet = page.getByRole('dialog');
  const [count = ''] = /(?<=Tổng số sự cố)\d+/.exec((await sheet.textContent()) ?? '') ?? [];
  await sheet.getByRole('button', { name: toList }).click();
  await tab(`${type} (${count})`).waitFor();
  assert.equal(await listed(walker), Number(count));
  assert.ok((await scrolled(walker)) > 0);
  await walker.tap('Mức độ');
  await until('the most severe one came first, in sight', async () => (await scrolled(walker)) === 0);

  await walker.tap('Kỳ 2 - 11.2026');
  await tab(type).waitFor();
  await walker.see('(16/11/2026 - 30/11/2026)');

  const happened = [...backend.world.incidents.values()].flatMap(({ incidents }) => incidents);
  const [incident, other] = happened.filter(({ path }) => path === type);
  assert.ok(incident && other);
  // The report knows several by one key.
  Object.assign(other, { key: incident.key, name: incident.name });
  await walker.tap('Tìm');
  await page.getByPlaceholder(vi.input_search_phone_name).fill(removeAlias(incident.name).toLowerCase());
  await page.getByTestId(`problem-${incident.key}`).nth(1).waitFor();
});

journey('figures that could not be read are no good news, and a reload brings them', async (journey) => {
  const { walker, control } = journey;
  const { page } = walker;
  const seesNoVerdict = async () => assert.equal(await page.getByText(verdicts).count(), 0);
  await signIn(journey);
  // Three half months with two reports each, the list and the search.
  await control('next', { path: '/report/*', times: 8, status: 503 });
  await openScore(journey);
  await walker.see('–');
  await seesNoVerdict();
  assert.ok(await page.getByTestId('score').isDisabled());

  /** The screens below keep their own. */
  const failure = page.getByRole('alert').last();
  const tryAgain = () => failure.getByRole('button', { name: vi.button_try_again }).click();
  await walker.tap(toList);
  await failure.waitFor();
  await seesNoVerdict();

  await walker.tap('Tìm');
  await failure.waitFor({ state: 'hidden' });
  await page.getByPlaceholder(vi.input_search_phone_name).fill('nguyen');
  await failure.waitFor();
  await seesNoVerdict();

  await tryAgain();
  await walker.see(/kết quả từ/);
  await page.goBack();
  await tryAgain();
  await page.getByRole('tab', { name: /^Tất cả \(\d+\)$/ }).waitFor();
  await page.goBack();
  await walker.tap(vi.action_reload);
  await walker.see('Cần chú ý');
  await walker.see(/^\d+\.\d+%$/);
});
