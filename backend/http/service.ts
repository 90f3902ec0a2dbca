import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { World } from '../world';
import type { Seller } from '../world/people/sellers';
import { fields, text, type Fields } from './fields';
import { Refusal } from './refusal';
import { holderOf, userOf } from '../world/people/users';

export interface Call {
  world: World;
  path: Record<string, string>;
  query: Fields;
  body: Fields;
  /** What some requests send instead: several bodies at once. */
  bodies: readonly Fields[];
  /** The credential as it was sent. */
  authorization: string;
  /** How the client reaches this server. */
  origin: string;
}

/** Who is calling: the person, and the company and office that the token speaks for. */
export interface Caller extends Seller {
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

export const originOf = ({ protocol, host }: FastifyRequest) => `${protocol}://${host}`;

function callOf(world: World, request: FastifyRequest): Call {
  const path = Object.fromEntries(Object.entries(fields(request.params)).map(([name, value]) => [name, text(value)]));
  const { authorization = '' } = request.headers;
  return {
    world,
    path,
    query: fields(request.query),
    body: fields(request.body),
    bodies: Array.isArray(request.body) ? request.body.map(fields) : [],
    authorization,
    origin: originOf(request),
  };
}

export function callerOf(world: World, token: string): Caller {
  const session = world.sessions.find(token);
  const holder = holderOf(world, token);
  if (!session || !holder) throw new Refusal(401, 'Phiên đăng nhập đã hết hạn', 'TOKEN_EXPIRED');
  const user = userOf(holder);
  return { user, companyId: user.companyId, officeId: session.officeId, token };
}

export function mount(app: FastifyInstance, world: World, { prefix, open = {}, signedIn = {} }: Service) {
  const add = (name: string, answer: (request: FastifyRequest) => unknown) => {
    const [method = '', path = ''] = name.split(' ');
    app.route({ method, url: prefix + path, handler: async (request) => answer(request) ?? {} });
  };
  for (const [name, answer] of Object.entries(open)) add(name, (request) => answer(callOf(world, request)));
  for (const [name, answer] of Object.entries(signedIn)) {
    add(name, (request) => {
      const call = callOf(world, request);
      return answer({ ...call, caller: callerOf(world, call.authorization.replace(/^Bearer /, '')) });
    });
  }
}
