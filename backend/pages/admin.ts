import { createDecipheriv } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, text, type Fields } from '../http/fields';
import type { World } from '../world';
import { hasAccount, isListed, isLocked, type Holder } from '../world/people/people';
import { holderNamed, rightsOf } from '../world/people/users';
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

/** Whose name and password a client has brought along. */
function whoComes(world: World, hash: string): Holder | undefined {
  const [, username = '', password] = /^username=(.*)&password=(.*)$/s.exec(decipher(keyOf(world), hash)) ?? [];
  const holder = holderNamed(world, username);
  if (!holder || holder.account.password !== password || !isListed(holder) || isLocked(holder.account))
    return undefined;
  return holder;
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
      ...{ name: 'Báo cáo', title: 'Báo cáo bán vé', right: '4000' },
      draw: (world, { companyId }, query) => figuresPage(world, companyId, query),
    },
  ],
  [
    'customers',
    {
      ...{ name: 'Khách hàng', title: 'Khách hàng', right: '3000' },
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
  const session = world.sessions.find(token);
  return world.people.filter(hasAccount).find(({ account }) => account.id === session?.userId);
}

/** The operators' web admin: whoever signs in lands on its start, from where the app goes on to the wanted part. */
export function mountAdmin(app: FastifyInstance, world: World) {
  app.get(`${ADDRESS}/:part?`, (request, reply) => {
    const part = parts.get(text(fields(request.params).part));
    if (!part) return reply.callNotFound();
    const { hash, ...query } = fields(request.query);
    const holder = whoComes(world, text(hash));
    if (holder) {
      const { access_token } = world.sessions.open({ userId: holder.account.id, officeId: holder.officeId });
      return reply
        .header('set-cookie', `admin=${access_token}; Path=${ADDRESS}; HttpOnly; SameSite=Lax`)
        .redirect(ADDRESS + WELCOME);
    }
    const visitor = visitorOf(world, request);
    const content = visitor
      ? drawPart(world, visitor, part, query)
      : `<p><a class="button" href="${ADDRESS}${WELCOME}">Đăng nhập</a></p>`;
    const title = visitor || query.t === undefined ? part.title : 'Đã đăng nhập';
    return reply
      .type('text/html; charset=utf-8')
      .header('cache-control', 'no-cache')
      .send(page(title, content + forTests(received(query))));
  });
}
