import { text, type Fields } from '../http/fields';
import { button, leaveButton, page, received } from './layout';
import { printPage } from './print';

const announce = "tell('ready'); tell(String(document.documentElement.scrollHeight));";

const plain = (title: string) => (query: Fields) => page(title, `${received(query)}${leaveButton}`);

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
  const data = JSON.stringify(text(notice)).replace(/</g, '\\u003c');
  return page('Mở ứng dụng', '', `sessionStorage.setItem('push-launch', ${data}); location.replace('/');`);
};

export const sitePages: Record<string, (query: Fields) => string> = {
  home: plain('Trang chủ'),
  sales: plain('Quản trị bán vé'),
  'campaign-terms': () =>
    page('Điều khoản và Điều kiện', '<p>Nhà xe giữ đúng giá niêm yết và phục vụ khách dùng mã như mọi hành khách.</p>'),
  'incident-score': plain('Cách tính điểm sự cố'),
  'review-change': plain('Sửa hoặc xoá đánh giá'),
  'review-guide': plain('Xử lý đánh giá của khách hàng'),
  'deal-guide': plain('Hướng dẫn tạo chương trình giảm giá'),
  report: (query) => page('Báo cáo động', received(query) + leaveButton, announce),
  print: printPage,
  messages: messagePage,
  'leaving-link': () => page('Trang có liên kết đóng', '<a class="button" href="/pages/close">Xong, đóng trang</a>'),
  close: plain('Trang này không ở lại'),
  launch,
  ip: plain('Vị trí của địa chỉ'),
};
