/*
 * Collects the pages of the site in one table, from names to functions of the query and the world.
 * Most are made by one helper that sets a title, a line on what was asked about, some content and
 * a folded part for tests. A few stand apart because they send messages, start the app or read
 * sales.
 */
import { number, text, type Fields } from '../http/fields';
import { HOANG_LAN } from '../world/company/companies';
import { articlePages } from './articles';
import { passengerAppPage } from './figures';
import { button, forTests, leaveButton, page, received, type Page } from './layout';
import { lead, partsStyle } from './parts';
import { printPage } from './print';

/**
 * Relies on tell, which the layout defines earlier in the same script. That script ends the body,
 * so the content is already there when the height is measured.
 */
const announce = "tell('ready'); tell(String(document.documentElement.scrollHeight));";

const trials = (query: Fields) => forTests(received(query) + leaveButton);

/** The kinds of discounts, in the order of the guides to them. */
const deals = ['Giảm trực tiếp', 'Đặt cận giờ', 'Mã giảm giá', 'Đặt sớm'] as const;

/** What a page was asked about. */
function subjectOf({ code, deal, address }: Fields): string {
  // The first field that is present wins: a code hides an address, and an address hides a deal.
  if (code) return `Mã tra cứu ${text(code)}`;
  if (address) return `Địa chỉ ${text(address)}`;
  // Deals count from 0, so deal=1 is 'Đặt cận giờ'. The query holds text, and "0" is not empty, so
  // the first deal can be reached too. A number beyond the list gives no line.
  return deal ? (deals[number(deal)] ?? '') : '';
}

/**
 * Returns a page function, so the subject and the received fields are read on each request. The
 * content goes in as markup, unlike the title.
 */
const plain =
  (title: string, content = ''): Page =>
  (query) =>
    page(title, partsStyle + lead(subjectOf(query)) + content + trials(query));

/** Each kind of message that a page can send to the app that shows it, and some that it must ignore. */
const messages: readonly [label: string, message: string][] = [
  ['Quay lại', 'BACK'],
  ['Thoát', 'EXIT'],
  ['Báo lỗi', 'ERROR'],
  ['Về trang chủ', 'HOME'],
  ['Sẵn sàng', 'ready'],
  ['Chiều cao 1200', '1200'],
  ['Mở tìm vé', 'app_config_search'],
  ['Mở thông báo', 'Notification'],
  ['Mở sơ đồ ghế', 'app_config_manage~{}~SYNC_DIAGRAM|phone|1000'],
  ['Màn hình không có', 'NoSuchScreen~{}'],
  ['Sự kiện không có', 'app_config_search~{}~NO_SUCH_EVENT|1'],
  ['Mở trang kèm mã lạ', 'Web~{"uri":"/pages/messages","headers":{"x-stolen":"1"},"javascript":"document.title=1"}'],
];

const messagePage = (query: Fields) =>
  page('Trang gửi tin', messages.map(([label, message]) => button(label, message)).join('') + received(query));

/** Starts the app as the tap on a notice does. */
const launch = ({ notice }: Fields) => {
  // JSON quoting leaves < as it is, so a notice with "</script>" would end the script element
  // early. The escape keeps it inside the string, and the browser reads it back as <.
  const data = JSON.stringify(text(notice)).replace(/</g, '\\u003c');
  // The notice must be stored before leaving, for the app to find it in the same tab. Replacing
  // the address keeps this page out of the history, so going back does not launch again.
  return page('Mở ứng dụng', '', `sessionStorage.setItem('push-launch', ${data}); location.replace('/');`);
};

/**
 * Articles are spread first, so an entry below with the same name would take the place of an
 * article.
 */
export const sitePages: Record<string, Page> = {
  ...Object.fromEntries(articlePages.map(([name, title, content]) => [name, plain(title, content)])),
  'campaign-terms': () =>
    page('Điều khoản và Điều kiện', '<p>Nhà xe giữ đúng giá niêm yết và phục vụ khách dùng mã như mọi hành khách.</p>'),
  report: (query, world) =>
    page('Thống kê ứng dụng', partsStyle + passengerAppPage(world, HOANG_LAN) + trials(query), announce),
  print: printPage,
  messages: messagePage,
  'leaving-link': () => page('Trang có liên kết đóng', '<a class="button" href="/pages/close">Xong, đóng trang</a>'),
  close: plain('Trang này không ở lại'),
  launch,
  ip: plain('Vị trí của địa chỉ', '<section>TP. Hồ Chí Minh, Việt Nam</section>'),
};
