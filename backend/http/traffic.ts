import type { FastifyReply, FastifyRequest } from 'fastify';
import { pathOf } from './address';
import { isFields } from './fields';

/** What happens to the next calls of a path. */
export interface Intervention {
  /** The address after the host, without its query; a "*" at the end stands for anything. */
  path: string;
  method?: string;
  /** For how many calls; 1 unless told otherwise. */
  times: number;
  /** Milliseconds that the answer is held back. The call itself is carried out at once. */
  delay?: number;
  /** The connection breaks without an answer. */
  drop?: boolean;
  /** The call is carried out, but its answer gets lost behind a gateway, which says so with 504. */
  lose?: boolean;
  status?: number;
  headers?: Record<string, string>;
  body?: unknown;
  /** Each list of records in the answer gets a null as its second entry. */
  nullInList?: boolean;
}

export interface Received {
  at: string;
  method: string;
  path: string;
  query: unknown;
  body: unknown;
}

/** Tests count them, and a file of tests sends some thousands. */
const KEPT = 20_000;
const SECRET = /token|password|pass$/i;
const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Requests may be read back by anyone who steers the back end, so they hold no tokens and no passwords. */
const withoutSecrets = (value: unknown): unknown =>
  JSON.parse(JSON.stringify(value ?? null, (name, item: unknown) => (SECRET.test(name) && item ? '…' : item)));

/** Lists of values stay as they are: clients tell them by their places. */
function withNulls(value: unknown): unknown {
  if (Array.isArray(value)) {
    const items = value.map(withNulls);
    return items.every(isFields) ? [...items.slice(0, 1), null, ...items.slice(1)] : items;
  }
  if (!isFields(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([name, item]) => [name, withNulls(item)]));
}

const isJson = (reply: FastifyReply) => String(reply.getHeader('content-type')).includes('json');

/** Remembers the requests of all services and changes the fate of those that somebody asked to change. */
export class Traffic {
  received: Received[] = [];
  /** Every service is out of reach; the web page and the steering still answer. */
  isCut = false;
  private interventions: Intervention[] = [];
  private readonly chosen = new WeakMap<FastifyRequest, Intervention>();

  clear() {
    Object.assign(this, { received: [], interventions: [], isCut: false });
  }

  intervene(intervention: Intervention) {
    this.interventions.push(intervention);
  }

  private take(method: string, path: string): Intervention | undefined {
    const fits = (asked: string) => (asked.endsWith('*') ? path.startsWith(asked.slice(0, -1)) : path === asked);
    const found = this.interventions.find((one) => fits(one.path) && (one.method ?? method) === method);
    if (found && --found.times <= 0) this.interventions = this.interventions.filter((one) => one !== found);
    return found;
  }

  async meet(request: FastifyRequest, reply: FastifyReply) {
    const path = pathOf(request.url);
    const { method, query, body } = request;
    this.received.push({
      at: new Date().toISOString(),
      method,
      path,
      query: withoutSecrets(query),
      body: withoutSecrets(body),
    });
    if (this.received.length > KEPT) this.received.shift();

    const intervention = this.isCut ? { path, times: 1, drop: true } : this.take(method, path);
    if (!intervention) return;
    this.chosen.set(request, intervention);
    const { drop, status, headers = {}, body: answer, delay = 0 } = intervention;
    if (drop) {
      await wait(delay);
      reply.hijack();
      request.raw.socket.destroy();
    } else if (status) {
      await reply
        .code(status)
        .headers(headers)
        .send(answer ?? (status === 204 ? undefined : {}));
    }
  }

  async answer(request: FastifyRequest, reply: FastifyReply, payload: unknown): Promise<unknown> {
    const { delay = 0, lose, nullInList } = this.chosen.get(request) ?? {};
    if (delay) await wait(delay);
    if (lose) {
      reply.code(504);
      return '{}';
    }
    if (!nullInList || typeof payload !== 'string' || !isJson(reply)) return payload;
    return JSON.stringify(withNulls(JSON.parse(payload)));
  }
}
