import { text, type Fields } from '../http/fields';
import { seedCompanies } from '../world/company/companies';
import { button, escape, page } from './layout';

/** What the page may tell the app that shows it; the last one comes when the user may be elsewhere. */
const messages: readonly [label: string, message: string][] = [
  ['Quay lại', 'BACK'],
  ['Thoát', 'EXIT'],
  ['Báo lỗi', 'ERROR'],
  ['Về trang chủ', 'HOME'],
  ['Mở tìm vé', 'app_config_search'],
  ['Mở trang hướng dẫn', 'Web~{"uri":"/pages/sales"}'],
];

const SOON = 5;

/** So that one sees which sign-in the page has got, but cannot take it from a picture of it. */
const end = (token: unknown) => `…${text(token).slice(-4)}`;

const reportPage = (name: string) => (query: Fields) =>
  page(
    `Báo cáo ${name}`,
    `<p>Đăng nhập bằng mã <b id="access">${escape(end(query.access_token))}</b> và <b>${escape(end(query.refresh_token))}</b></p>
<p>${messages.map(([label, message]) => button(label, message)).join('')}</p>
<p><button id="later">Báo lỗi sau ${SOON} giây</button></p>
<p><a class="button" href="${escape(`?${new URLSearchParams({ page: '2' }).toString()}`)}">Trang sau</a>
<a class="button" href="/pages/report/close">Xong, đóng báo cáo</a></p>`,
    `document.getElementById('later').addEventListener('click', () => setTimeout(() => tell('ERROR'), ${SOON * 1000}));`,
  );

/** The report site: a page for each company. */
export const reportPages: Record<string, (query: Fields) => string> = {
  ...Object.fromEntries(seedCompanies().map(({ id, name }) => [`report/report/${id}`, reportPage(name)])),
  'report/close': () => page('Báo cáo đã đóng', '<p>Trang này không ở lại.</p>'),
};
