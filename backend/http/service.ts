import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { User, World } from '../world';
import { fields, text, type Fields } from './fields';
import { Refusal } from './refusal';

export interface Call {
  world: World;
  path: Record<string, string>;
  query: Fields;
  body: Fields;
}

/** Who is calling: the person, and the company and office that the token speaks for. */
export interface Caller {
  user: User;
  companyId: number;
  officeId: number;
  token: string;
}

export interface UserCall extends Call {
  caller: Caller;
}

type Routes<Of> = Record<string, (call: Of) => unknown>;

/** One service: its prefix and its routes, named "VERB /path". Those under `signedIn` need a valid token. */
export interface Service {
  prefix: string;
  open?: Routes<Call>;
  signedIn?: Routes<UserCall>;
}

function callOf(world: World, request: FastifyRequest): Call {
  const path = Object.fromEntries(Object.entries(fields(request.params)).map(([name, value]) => [name, text(value)]));
  return { world, path, query: fields(request.query), body: fields(request.body) };
}

export function callerOf(world: World, token: string): Caller {
  const session = world.sessions.find(token);
  const user = session && world.users.find(({ id }) => id === session.userId);
  if (!session || !user) throw new Refusal(401, 'Phiên đăng nhập đã hết hạn', 'TOKEN_EXPIRED');
  return { user, companyId: user.companyId, officeId: session.officeId, token };
}

const bearer = ({ headers }: FastifyRequest) => (headers.authorization ?? '').replace(/^Bearer /, '');

export function mount(app: FastifyInstance, world: World, { prefix, open = {}, signedIn = {} }: Service) {
  const add = (name: string, answer: (request: FastifyRequest) => unknown) => {
    const [method = '', path = ''] = name.split(' ');
    app.route({ method, url: prefix + path, handler: async (request) => answer(request) ?? {} });
  };
  for (const [name, answer] of Object.entries(open)) add(name, (request) => answer(callOf(world, request)));
  for (const [name, answer] of Object.entries(signedIn)) {
    add(name, (request) => answer({ ...callOf(world, request), caller: callerOf(world, bearer(request)) }));
  }
}
