/*
 * Walks managers through campaign requests: reviewing the deals, agreeing to the terms, then
 * joining or rejecting. The pages are driven as a person would, and the outcome is read from two
 * places, the POST requests that the service received and the records in the backend's world. Most
 * journeys start from the same waiting campaign and count decisions, so that one sent twice shows
 * up as well as one that is lost. A review has to reach its last page before the button for
 * joining can be pressed.
 */
import assert from 'node:assert/strict';
import { vi } from '../app/core/texts/vi';
import { journey, type Journey, type Walker } from './journey';
import { openCampaign } from './onCampaign';

/** Decided on in one go: two requests with three deals wait there. */
const WAITING = 901;
const [REVIEW, GO_ON, JOIN, REJECT] = ['Bắt đầu duyệt', 'Tiếp tục', 'Xác nhận tham gia', 'Từ chối tham gia'];

const tab = ({ page }: Walker, title: string) => page.getByRole('tab', { name: title, exact: true });

/** What the service was told to do, decision by decision. */
const decisions = async ({ requests }: Journey) =>
  (await requests('/opx/v3/deal_registration')).filter(({ method }) => method === 'POST').map(({ body }) => body);

/** Buttons act once the finger has rested. */
const settle = ({ page }: Walker) => page.waitForTimeout(400);

/** From the list of what waits to the last page of the review. */
async function reviewAll(walker: Walker) {
  await walker.tap(REVIEW);
  for (const deal of ['Giảm 20%, tối đa 50K', 'Giảm 15%, tối đa 40K', 'Giảm còn 150K']) {
    // The button carries the same name on each page, so the wait for the deal's own step proves
    // that a tap has moved the review on by exactly one page before the next tap follows.
    await walker.tap(GO_ON);
    await walker.page.locator('[aria-current=step]', { hasText: `Deal: ${deal}` }).waitFor();
  }
  await walker.button(JOIN).waitFor();
}

const agree = ({ page }: Walker) => page.getByRole('checkbox', { name: /^Xác nhận đồng ý/ }).click();

async function openOverview(walker: Walker) {
  await walker.signIn('manager.demo');
  await walker.page.getByRole('tab', { name: vi.screen_overall, exact: true }).click();
}

/** The overview counts campaigns that wait for the company. */
const seeWaiting = (walker: Walker, count: number) => walker.see(`Chờ NX duyệt (${count})`);

journey('a waiting request is approved from the overview, once its terms are agreed to', async (journey) => {
  const { walker } = journey;
  await openOverview(walker);
  await walker.tap('Chờ NX duyệt (2)');
  await walker.tap(REVIEW);
  await tab(walker, 'Chờ NX duyệt (3)').waitFor();
  await reviewAll(walker);

  // The terms are not agreed to yet, so this tap only brings up a question. Saying yes ticks the
  // box and sends nothing, which is why the list of decisions must still be empty below.
  await walker.tap(JOIN);
  await walker.tap('Đúng, xác nhận đồng ý');
  await walker.page.getByRole('checkbox', { name: /^Xác nhận đồng ý/, checked: true }).waitFor();
  assert.deepEqual(await decisions(journey), []);

  // Two quick clicks must lead to a single POST. Its body carries both requests, 1 and 5,
  // together, so the expected list holds one decision with two entries, not two decisions.
  await walker.button(JOIN).dblclick();
  await tab(walker, 'Đã đăng ký (6)').waitFor();
  await walker.see('Flash sale 12 giờ trưa');
  const approved = [1, 5].map((id) => ({ id, approval_status: 'approved' }));
  assert.deepEqual(await decisions(journey), [approved]);
});

journey('whoever goes home right after a decision finds the overview without the request', async (journey) => {
  const { walker } = journey;
  await openOverview(walker);
  await seeWaiting(walker, 2);
  await openCampaign(journey, WAITING, { defaultIndex: 2 });
  await walker.tap(REJECT);
  // The wait is set up before the tap, since an answer that came in between would be missed. Going
  // back straight after it leaves the overview no spare time to catch up.
  const answered = walker.page.waitForResponse((reply) => reply.request().method() === 'POST');
  await walker.tap('Đúng, từ chối');
  await answered;
  await walker.page.goBack();
  await seeWaiting(walker, 1);
});

journey('of two who decide on one request the first prevails, and the second is told', async (journey) => {
  const { walker, another } = journey;
  const second = await another();
  for (const person of [walker, second]) {
    await person.signIn('manager.demo');
    await person.page.getByRole('tab', { name: 'Menu' }).waitFor();
  }
  await openCampaign(journey, WAITING, { defaultIndex: 2, phones: 2 });
  await Promise.all([walker.button(REVIEW).waitFor(), second.button(REVIEW).waitFor()]);
  // The second manager goes through the whole review and agrees before the first one rejects. The
  // later tap on the button for joining therefore comes from a page that still believes the
  // request is open.
  await reviewAll(second);
  await agree(second);

  await walker.tap(REJECT);
  await walker.tap('Đúng, từ chối');
  await walker.see('Đã từ chối yêu cầu tham gia chương trình');

  await second.tap(JOIN);
  await second.see(vi.message_alert_decided);
  // Only the rejection counts as a decision. The late approval must neither appear as another POST
  // nor change the two requests of the campaign, which both stay rejected.
  assert.equal((await decisions(journey)).length, 1);
  const states = journey.backend.world.registrationRequests.filter(({ campaignId }) => campaignId === WAITING);
  assert.deepEqual(
    states.map(({ approval }) => approval),
    ['rejected', 'rejected'],
  );
});

journey('a question about one campaign is gone once a notice has opened another', async (journey) => {
  const { walker } = journey;
  await walker.signIn('manager.demo');
  await openCampaign(journey, WAITING, { defaultIndex: 2 });
  await walker.tap(REJECT);
  await walker.button('Đúng, từ chối').waitFor();
  await openCampaign(journey, 902, { defaultIndex: 2 });
  await walker.see('Đi sớm giảm sâu');
  // Left on the screen, the question would stand over campaign 902 although it was asked about
  // 901.
  await walker.button('Đúng, từ chối').waitFor({ state: 'detached' });
});

journey('a decision whose answer is lost is carried out once', async (journey) => {
  const { walker, control } = journey;
  await walker.signIn('manager.demo');
  await openCampaign(journey, WAITING, { defaultIndex: 2 });
  await reviewAll(walker);
  await agree(walker);
  // The next decision reaches the service but its answer does not come back. The page still has to
  // arrive at the registered deals, with one POST on record and one registration for deal 9011,
  // even though the button is clicked twice.
  await control('next', { path: '/opx/v3/deal_registration', method: 'POST', lose: true });
  await walker.button(JOIN).dblclick();
  await tab(walker, 'Đã đăng ký (6)').waitFor();
  assert.equal((await decisions(journey)).length, 1);
  assert.equal(journey.backend.world.registrations.filter(({ dealId }) => dealId === 9011).length, 1);
});

journey('a campaign opened right after the start tells whether the company may join', async (journey) => {
  const { walker } = journey;
  await walker.signIn('manager.demo');
  await openCampaign(journey, WAITING, { defaultIndex: 2 });
  await walker.button('Đủ điều kiện tham gia').waitFor();
  await tab(walker, 'Chờ NX duyệt (3)').waitFor();
  await walker.see('Chào khách mới');

  await openCampaign(journey, 908);
  await walker.see('RẤT TIẾC! NHÀ XE CỦA BẠN CHƯA ĐỦ ĐIỀU KIỆN THAM GIA');
});

journey('a campaign whose text comes with code runs none of it', async (journey) => {
  const { walker } = journey;
  const asked: string[] = [];
  // Listening starts before the sign-in, so requests sent while the first pages load are recorded
  // too.
  walker.page.on('request', (request) => asked.push(request.url()));
  await walker.signIn('manager.demo');
  await openCampaign(journey, 907);
  await walker.tap('Quyền lợi');
  await walker.see('Chỉ dùng nội bộ.');
  await walker.text('Tài liệu').click();
  await walker.text('Mở liên kết thử').click();
  // That nothing happens cannot be waited for, so the page gets a fixed pause in which a request
  // set off by the clicks would still be recorded.
  await settle(walker);
  assert.deepEqual(
    asked.filter((address) => address.includes('stolen')),
    [],
  );
});
