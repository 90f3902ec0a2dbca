import { text, type Fields } from '../http/fields';
import type { Company, World } from '../world';
import { seedCompanies } from '../world/company/companies';
import { holderOf } from '../world/people/users';
import { figuresPage } from './figures';
import { button, escape, forTests, page, type Page } from './layout';
import { partsStyle } from './parts';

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

const trials = (query: Fields) =>
  forTests(`<p>Đăng nhập bằng mã <b id="access">${escape(end(query.access_token))}</b> và <b>${escape(end(query.refresh_token))}</b></p>
<p>${messages.map(([label, message]) => button(label, message)).join('')}</p>
<p><button id="later">Báo lỗi sau ${SOON} giây</button></p>
<p><a class="button" href="?page=2">Trang sau</a>
<a class="button" href="/pages/report/close">Xong, đóng báo cáo</a></p>`);

/** Figures are for those alone who bring the tokens of a user of the company. */
function figuresFor(world: World, companyId: number, query: Fields): string {
  const visitor = holderOf(world, text(query.access_token));
  const mayLook = visitor?.companyId === companyId || visitor?.account.isStaff;
  return mayLook
    ? figuresPage(world, companyId, query)
    : '<p>Phiên đăng nhập đã kết thúc. Vui lòng mở lại báo cáo từ ứng dụng.</p>';
}

const reportPage =
  ({ id, name }: Company): Page =>
  (query, world) =>
    page(
      `Báo cáo ${name}`,
      `${partsStyle}${figuresFor(world, id, query)}${trials(query)}`,
      `document.getElementById('later').addEventListener('click', () => setTimeout(() => tell('ERROR'), ${SOON * 1000}));`,
    );

/** The report site: a page for each company. */
export const reportPages: Record<string, Page> = {
  ...Object.fromEntries(seedCompanies().map((company) => [`report/report/${company.id}`, reportPage(company)])),
  'report/close': () => page('Báo cáo đã đóng', '<p>Trang này không ở lại.</p>'),
};
