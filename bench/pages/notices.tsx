import { registerRootComponent } from 'expo';
import { NewsStore, keepUnchanged } from '@/data/stores';
import type { NotificationRecord } from '@/domain/records';
import { ListTabs } from '@/menu/notices/ListTabs';
import { NoticeList } from '@/menu/notices/NoticeList';
import { readyAnnouncements, readyNotices } from '@/menu/notices/ready';
import { Phone, redrawn, timed } from './phone';

const PER_LIST = 300;
const MINUTE = 60_000;

const tickets = [1, 2].map((seat) => ({
  Code: 'V10001',
  BookingCode: 'HL810001',
  SeatCode: `A0${seat}|1|1|${seat}`,
  FirstUserUpdated: 'seller.demo',
  AgentId: 1102,
  PaymentInfo: '1:VP:1102|1|VP2|Bến xe Miền Đông|292 Đinh Bộ Lĩnh|02838994056',
}));
const sale = {
  trip_id: 12,
  trip_name: 'Sài Gòn - Đà Lạt',
  trip_date: '2026-03-10',
  trip_time: '07:00',
  customer_phone: '0903123456',
  customer_name: 'Nguyễn Thị Hồng Nhung',
  amount: 640_000,
  total_amount: 640_000,
  tickets,
};
const news = { title: 'Thanh toán bằng mã QR', content: 'Khách quét mã, vé tự cập nhật.', link: '/pages/banners/2' };

/** Each call makes new records, as an answer of the service does. */
const recordsOf = (type: string, content: object, readUpTo = 0): NotificationRecord[] =>
  Array.from({ length: PER_LIST }, (_, index) => ({
    id: `${type}-${index}`,
    type,
    channel: 'OPX',
    status: index < readUpTo ? 'read' : 'sent',
    data: JSON.stringify(content),
    createdAt: '',
    extras: '',
    sentAt: new Date(start - index * MINUTE).toISOString(),
  }));
const start = Date.now();

const answer = () =>
  [
    recordsOf('payment_successful', sale),
    recordsOf('new_feature', news),
    recordsOf('virtual_account_matching', sale),
  ] as const;

let read = 0;

/** The lists come again, and the first notice has been read, or has not after all. */
function reload() {
  read = 1 - read;
  const fresh = recordsOf('payment_successful', sale, read);
  NewsStore.assign({
    notifications: keepUnchanged(fresh, NewsStore.notifications, ({ id }) => id),
    totalUnreadNotification: PER_LIST - read,
  });
}
NewsStore.assign({ notifications: answer()[0], totalUnreadNotification: PER_LIST, loading: false, loaded: true });

const Page = () => (
  <Phone>
    <ListTabs shown={0} onTurn={() => undefined} />
    <NoticeList list="notifications" empty={{ picture: '', text: '' }} />
  </Phone>
);

/** As many as the app draws of a list at first. */
const DRAWN = 20;
/** What is made lives on, as on the screen. */
let kept: unknown;

function ready(count: number) {
  const [notices, features, transfers] = answer().map((list) => list.slice(0, count));
  return timed(() => {
    kept = [readyNotices(notices ?? []), readyAnnouncements(features ?? []), readyNotices(transfers ?? [])];
  });
}

const bench = {
  drawn: () => ready(DRAWN),
  all: () => ready(PER_LIST),
  bare() {
    const records = answer().flat();
    return timed(() => {
      kept = records.map((record) => [record, JSON.parse(record.data)]);
    });
  },
  reload: () => timed(reload),
  rowsOfReload: () => redrawn('[data-testid=notice-row]', reload),
};

export type NoticeBench = typeof bench;

Object.assign(window, { bench, kept: () => kept });
registerRootComponent(Page);
