import { createDecipheriv } from 'node:crypto';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { fields, text, type Fields } from '../http/fields';
import type { World } from '../world';
import { isListed, isLocked, type Holder } from '../world/people/people';
import { holderNamed, holderOf, rightsOf } from '../world/people/users';
import { figuresPage } from './figures';
import { forTests, page, received } from './layout';
import { chips, lead, partsStyle } from './parts';
import { customersPage, startPage } from './company';

const ADDRESS = '/pages/admin';
/** Marks the start page of somebody who has just signed in: from there the app goes on to the wanted part. */
const WELCOME = '/?t=7f3a';

/** The clients' key, as the remote service list tells it to them. */
const keyOf = ({ remoteServices }: World) =>
  text(fields(remoteServices.find(({ code }) => code === 'app_config_data')?.defaultParam).keyAutoLoginOPX);

function decipher(key: string, hash: string): string {
  try {
    const cipher = createDecipheriv('aes-128-cbc', key, key);
    return cipher.update(hash, 'base64', 'utf8') + cipher.final('utf8');
  } catch {
    return '';
  }
}

/** Whose name and password they are. */
function whoComes(world: World, username: string, password?: string): Holder | undefined {
  const holder = holderNamed(world, username);
  if (!holder || holder.account.password !== password || !isListed(holder) || isLocked(holder.account))
    return undefined;
  return holder;
}

/** What a client has brought along. */
function whoIsBrought(world: World, hash: string): Holder | undefined {
  const [, username = '', password] = /^username=(.*)&password=(.*)$/s.exec(decipher(keyOf(world), hash)) ?? [];
  return whoComes(world, username, password);
}

interface Part {
  name: string;
  title: string;
  /** The code without which nobody sees it. */
  right?: string;
  draw: (world: World, visitor: Holder, query: Fields) => string;
}

/** The parts of the site by their paths. */
const parts = new Map<string, Part>([
  ['', { name: 'Tổng quan', title: 'Quản trị nhà xe', draw: startPage }],
  [
    'reports',
    {
      name: 'Báo cáo',
      title: 'Báo cáo bán vé',
      right: '4000',
      draw: (world, { companyId }, query) => figuresPage(world, companyId, query),
    },
  ],
  [
    'customers',
    {
      name: 'Khách hàng',
      title: 'Khách hàng',
      right: '3000',
      draw: (world, { companyId }, { q }) => customersPage(world, companyId, text(q)),
    },
  ],
]);

function drawPart(world: World, visitor: Holder, shown: Part, query: Fields): string {
  const rights = rightsOf(visitor.account);
  const isOpen = ({ right }: Part) => !right || rights.has(right);
  const ways = [...parts].filter(([, part]) => isOpen(part));
  const entries = ways.map(([path, part]) => ({
    name: part.name,
    href: path ? `${ADDRESS}/${path}` : ADDRESS,
    isShown: part === shown,
  }));
  const content = isOpen(shown) ? shown.draw(world, visitor, query) : '<p>Bạn chưa được cấp quyền xem mục này.</p>';
  return partsStyle + lead(visitor.name) + chips(entries) + content;
}

/** Whom the browser's cookie names. */
function visitorOf(world: World, { headers }: FastifyRequest): Holder | undefined {
  const [, token = ''] = /(?:^|; )admin=([^;]*)/.exec(headers.cookie ?? '') ?? [];
  return holderOf(world, token);
}

/** A browser forgets the password when the app is loaded anew, and then nobody is brought along. */
const signInForm = (refusal = '') => `${partsStyle}${lead(refusal || 'Dùng tài khoản của ứng dụng điều hành.')}
<form class="stacked" method="post" action="${ADDRESS}" enctype="multipart/form-data">
<input name="username" autocomplete="username" autocapitalize="none" placeholder="Tên đăng nhập" aria-label="Tên đăng nhập" required>
<input name="password" type="password" autocomplete="current-password" placeholder="Mật khẩu" aria-label="Mật khẩu" required>
<button>Đăng nhập</button></form>`;

function welcome(world: World, { account, officeId }: Holder, reply: FastifyReply) {
  const { access_token } = world.sessions.open({ userId: account.id, officeId });
  return reply
    .header('set-cookie', `admin=${access_token}; Path=${ADDRESS}; HttpOnly; SameSite=Lax`)
    .redirect(ADDRESS + WELCOME);
}

const send = (reply: FastifyReply, title: string, content: string) =>
  reply.type('text/html; charset=utf-8').header('cache-control', 'no-cache').send(page(title, content));

/** The operators' web admin: whoever signs in lands on its start, from where the app goes on to the wanted part. */
export function mountAdmin(app: FastifyInstance, world: World) {
  app.get(`${ADDRESS}/:part?`, (request, reply) => {
    const part = parts.get(text(fields(request.params).part));
    if (!part) return reply.callNotFound();
    const { hash, ...query } = fields(request.query);
    const holder = whoIsBrought(world, text(hash));
    if (holder) return welcome(world, holder, reply);
    const visitor = visitorOf(world, request);
    if (visitor && hash !== undefined) return reply.redirect(ADDRESS + WELCOME);
    const content = visitor ? drawPart(world, visitor, part, query) : signInForm();
    return send(reply, part.title, content + forTests(received(query)));
  });
  app.post(ADDRESS, (request, reply) => {
    const { username, password } = fields(request.body);
    const holder = whoComes(world, text(username), text(password));
    if (holder) return welcome(world, holder, reply);
    return send(reply, 'Quản trị nhà xe', signInForm('Tên đăng nhập hoặc mật khẩu chưa đúng.'));
  });
}
