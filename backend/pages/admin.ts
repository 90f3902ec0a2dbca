import { createDecipheriv } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { fields, text } from '../http/fields';
import type { World } from '../world';
import { hasAccount, isListed, isLocked, type Holder } from '../world/people/people';
import { holderNamed } from '../world/people/users';
import { escape, page, received } from './layout';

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

const titles: Readonly<Record<string, string>> = {
  '': 'Quản trị nhà xe',
  reports: 'Báo cáo của quản trị',
  customers: 'Khách hàng của quản trị',
};

/** Whom the browser's cookie names. */
function visitorOf(world: World, { headers }: FastifyRequest): Holder | undefined {
  const [, token = ''] = /(?:^|; )admin=([^;]*)/.exec(headers.cookie ?? '') ?? [];
  const session = world.sessions.find(token);
  return world.people.filter(hasAccount).find(({ account }) => account.id === session?.userId);
}

/** The operators' web admin: whoever signs in lands on its start, from where the app goes on to the wanted part. */
export function mountAdmin(app: FastifyInstance, world: World) {
  app.get(`${ADDRESS}/:part?`, (request, reply) => {
    const title = titles[text(fields(request.params).part)];
    if (!title) return reply.callNotFound();
    const { hash, ...query } = fields(request.query);
    const holder = whoComes(world, text(hash));
    if (holder) {
      const { access_token } = world.sessions.open({ userId: holder.account.id, officeId: holder.officeId });
      return reply
        .header('set-cookie', `admin=${access_token}; Path=${ADDRESS}; HttpOnly; SameSite=Lax`)
        .redirect(ADDRESS + WELCOME);
    }
    const visitor = visitorOf(world, request);
    const greeting = visitor
      ? `<p id="visitor">${escape(visitor.name)}</p>`
      : `<a class="button" href="${ADDRESS}${WELCOME}">Đăng nhập</a>`;
    return reply
      .type('text/html; charset=utf-8')
      .header('cache-control', 'no-cache')
      .send(page(query.t === undefined ? title : 'Đã đăng nhập', greeting + received(query)));
  });
}
