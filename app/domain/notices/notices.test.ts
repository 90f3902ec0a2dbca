import type { NotificationRecord } from '../records';
import { ageOf, announcementAge, announcementOf, noticeAge, noticeOf, splitByAge, type Notice, type Reader } from '.';

const office: Reader = { username: 'an.demo', agentId: '1101', seesOwnTicketsOnly: false, seesOtherAgents: true };
/** Sees only what they wrote themselves. */
const restricted = { ...office, seesOwnTicketsOnly: true };
const agent = { ...office, seesOtherAgents: false };

const record = (type: string, content: unknown): NotificationRecord => ({
  id: '1',
  type,
  channel: 'OPX',
  status: 'sent',
  data: typeof content === 'string' ? content : JSON.stringify(content),
  createdAt: '',
  sentAt: '2026-03-10T09:00:00+07:00',
  extras: '',
});

/** Bold parts stand between stars. */
const said = ({ lines }: Notice) =>
  lines.map((line) => line.map((part, index) => (index % 2 ? `*${part}*` : part)).join('')).join('\n');

const ticket = (FirstUserUpdated: string, AgentId: number, payer: string) => ({
  FirstUserUpdated,
  AgentId,
  PaymentInfo: payer && `1:VP:${payer}|1|VP1|Bến xe`,
});
const trip = { trip_time: '07:00', trip_name: 'Sài Gòn - Đà Lạt', trip_date: '2026-03-11' };
const sale = {
  ...trip,
  customer_phone: '0903',
  customer_name: 'Lê An',
  tickets: [ticket('an.demo', 1101, '1101'), ticket('an.demo', 1101, '1101')],
};
const tripText = '*07:00* | *Sài Gòn - Đà Lạt* | *11/03/2026*';

test.each<[type: string, content: unknown, text: string]>([
  ['pay_at_operator', sale, `Hành khách *0903* - *Lê An* vừa đặt chỗ thành công *2* vé chuyến ${tripText}`],
  ['payment_successful', sale, `Hành khách *0903* - *Lê An* vừa thanh toán thành công *2* vé chuyến ${tripText}`],
  [
    'virtual_account_matching',
    { ...sale, tickets: [] },
    `Hành khách *0903* - *Lê An* vừa chuyển khoản thanh toán thành công ** vé chuyến ${tripText}`,
  ],
  [
    'virtual_account_lacking',
    { ...sale, amount: 200_000, total_amount: 250_000 },
    `*Chuyển thiếu* 50.000 đ. Hành khách *0903* - *Lê An* vừa chuyển khoản *200.000 đ* thanh toán *2* vé chuyến ${tripText}`,
  ],
  [
    'virtual_account_excessing',
    { ...sale, amount: 300_000, total_amount: 250_000 },
    `*Chuyển dư* 50.000 đ. Hành khách *0903* - *Lê An* vừa chuyển khoản thanh toán thành công *300.000 đ* thanh toán *2* vé chuyến ${tripText}`,
  ],
  [
    'auto_cancelled_ticket',
    sale,
    `Vé của hành khách *0903* - *Lê An* đặt chuyến ${tripText} vừa bị hủy do quá hạn thanh toán`,
  ],
  ['cancelled_ticket', sale, `Vé của hành khách *0903* - *Lê An* đặt chuyến ${tripText} vừa bị hủy`],
  ['vehicle_maintenance', { plate: '51B', date: '2026-03-20' }, 'Xe *51B* sẽ đến *hạn bảo trì* vào ngày *20/03/2026*'],
  ['vehicle_register', { plate: '51B', date: 'mai' }, 'Xe *51B* sẽ đến *hạn đăng kiểm* vào ngày **'],
  [
    'customer_review',
    { ...trip, phone: '0903', name: '<img src=x>', rating: 4 },
    `Hành khách *0903* - *<img src=x>* vừa đánh giá *4* sao về chuyến đi ${tripText}`,
  ],
  [
    'login_request',
    { username: 'bo.demo', product: 'OPX' },
    'Tài khoản *bo.demo* vừa yêu cầu đăng nhập vào *OPX*. Bấm để kiểm tra yêu cầu đăng nhập',
  ],
  [
    'operator_problems_score',
    { from: '2026-02-16', to: '2026-02-28', score: 9.999, content: 'Điểm\nTốt lắm' },
    'Hiệu quả vận hành của nhà xe kỳ *2 - 02/2026* (16/02/2026 - 28/02/2026)\nTổng điểm sự cố: *10.00*%.\n*Tốt lắm*',
  ],
  [
    'operator_problems_score',
    { from: '2026-02-01', to: '2026-02-15' },
    'Hiệu quả vận hành của nhà xe kỳ *1 - 02/2026* (01/02/2026 - 15/02/2026)',
  ],
  ['login_request', '{broken', 'Tài khoản ** vừa yêu cầu đăng nhập vào **. Bấm để kiểm tra yêu cầu đăng nhập'],
  ['update_trip_info', sale, ''],
  ['constructor', sale, ''],
])('%s', (type, content, text) => {
  expect(said(noticeOf(record(type, content), office))).toBe(text);
});

test.each([
  [9.999, 'good', 'like1'],
  [10, 'warning', 'dislike1'],
  ['20', 'danger', 'warning'],
  ['cao', undefined, undefined],
])('an incident score of %s', (score, band, icon) => {
  const notice = noticeOf(record('operator_problems_score', { from: '2026-02-01', score }), office);
  expect([notice.band, notice.icon?.name]).toEqual([band, icon]);
});

const own = ticket('an.demo', 1101, '1101');
const others = ticket('bo.demo', 1202, '1202');

test.each<[title: string, type: string, reader: Reader, tickets: unknown, isHidden: boolean]>([
  ['what the user wrote alone', 'payment_successful', restricted, [own], false],
  ['a ticket that a colleague wrote too', 'payment_successful', restricted, [own, others], true],
  ['a payment without tickets', 'payment_successful', restricted, undefined, false],
  ['tickets of another agent', 'pay_at_operator', agent, [others], true],
  ['tickets of another agent that the user paid', 'pay_at_operator', agent, [ticket('bo', 1202, '1101')], false],
  ['one of another agent, one that nobody paid', 'pay_at_operator', agent, [others, ticket('an', 1101, '')], true],
  ['tickets of another agent, for an office', 'virtual_account_matching', office, [others], false],
  ['a cancelled ticket, whoever wrote it', 'cancelled_ticket', restricted, [own], true],
  ['a cancelled ticket of another agent', 'auto_cancelled_ticket', agent, [others], false],
  ['a review', 'customer_review', { ...restricted, seesOtherAgents: false }, [others], false],
])('whose passenger is hidden: %s', (_title, type, reader, tickets, isHidden) => {
  const text = said(noticeOf(record(type, { ...sale, tickets }), reader));
  expect(text.includes('*****')).toBe(isHidden);
  expect(text.includes('Lê An')).toBe(!isHidden);
});

describe('as time passes', () => {
  const at = (time: string, day = 10) => new Date(2026, 2, day, ...time.split(':').map(Number)).getTime();

  test.each([
    ['four hours', at('05:00'), at('09:00'), true],
    ['a minute more', at('04:59'), at('09:00'), false],
    ['two minutes, but yesterday', at('23:59', 9), at('00:01'), false],
    ['the same minute, some seconds ahead', at('09:00') + 40_000, at('09:00'), true],
    ['the future', at('09:05'), at('09:00'), false],
    ['a moment that nobody can read', NaN, at('09:00'), false],
  ])('recent or earlier: %s', (_title, sentAt, now, isRecent) => {
    const { recent, earlier } = splitByAge([{ sentAt }], now);
    expect([recent.length, earlier.length]).toEqual(isRecent ? [1, 0] : [0, 1]);
  });

  test.each([
    [-1, undefined, undefined],
    [0, '0 minutes', undefined],
    [59, '59 minutes', '59 minutes'],
    [60, '60 minutes', '1 hours'],
    [61, '1 hours', '1 hours'],
    [200, '3 hours', '3 hours'],
  ])('an age of %d minutes', (age, notice, announcement) => {
    const words = [noticeAge(age), announcementAge(age)].map((shown) => shown && `${shown.count} ${shown.unit}`);
    expect(words).toEqual([notice, announcement]);
  });

  test('what was sent in another zone is as old as it is', () => {
    expect(ageOf(announcementOf(record('new_feature', {})).sentAt, Date.parse('2026-03-10T02:10:00Z'))).toBe(10);
  });
});
