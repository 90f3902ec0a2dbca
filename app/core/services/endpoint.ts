import { send, type CallFlags, type Reply, type Request } from '@/core/http';

interface Rules {
  /** Fields of the path that are also sent with the rest; the others leave the caller's record. */
  kept?: readonly string[];
  /** Fields that leave the caller's record unsent. */
  dropped?: readonly string[];
  /** Fields that take another name in the caller's record. */
  renamed?: Readonly<Record<string, string>>;
  /** What is sent beside the path: the record (unless told otherwise), its field `body` alone, or nothing. */
  sends?: 'record' | 'body' | 'nothing';
  isSignIn?: boolean;
}

interface Row extends Rules {
  method: Request['method'];
  path: string;
}

/** One row of a service's table. The two types are known to the compiler only. */
export interface Endpoint<Params extends object, Answer> extends Row {
  readonly types?: (params: Params) => Answer;
}

export type Params = Record<string, unknown>;

/** Most services wrap what they answer. */
export interface Data<T> {
  data?: T;
}

const endpoint =
  (method: Request['method']) =>
  <Sent extends object = Params, Answer = Params>(path: string, rules?: Rules): Endpoint<Sent, Answer> => ({
    method,
    path,
    ...rules,
  });

export const get = endpoint('GET');
export const post = endpoint('POST');
export const put = endpoint('PUT');
export const remove = endpoint('DELETE');

export interface Service {
  baseUrl: string;
  basicCredential?: string;
  /** What the calls do when their caller does not say. */
  flags?: CallFlags;
}

type Table = Record<string, Row>;

type Call<Of> =
  Of extends Endpoint<infer Sent, infer Answer> ? (params: Sent, flags?: CallFlags) => Promise<Reply<Answer>> : never;

export type Client<Rows extends Table> = { readonly [Name in keyof Rows]: Call<Rows[Name]> };

/** Fills the path from the caller's record; each value becomes one segment. */
function fillPath({ path, kept = [], sends = 'record' }: Row, record: Params): string {
  return path.replace(/\{(\w+)\}/g, (_, name: string) => {
    const value = encodeURIComponent(String(record[name] ?? ''));
    if (sends === 'record' && !kept.includes(name)) delete record[name];
    return value;
  });
}

function contentOf({ sends = 'record', dropped = [], renamed = {} }: Row, record: Params) {
  if (sends === 'nothing') return undefined;
  if (sends === 'body') return record.body as object;
  for (const name of dropped) delete record[name];
  for (const [name, sentAs] of Object.entries(renamed)) {
    if (name in record) record[sentAs] = record[name];
    delete record[name];
  }
  return record;
}

const defaults: CallFlags = { showLoading: true, alertOnError: true };

/** A service's client: one function for each row of its table. */
export function client<Rows extends Table>(service: Service, rows: Rows): Client<Rows> {
  const call = (row: Row) => (params: object, flags?: CallFlags) => {
    const record = params as Params;
    const path = fillPath(row, record);
    return send({
      ...defaults,
      ...service.flags,
      ...flags,
      baseUrl: service.baseUrl,
      basicCredential: service.basicCredential,
      method: row.method,
      path,
      params: contentOf(row, record),
      isSignIn: row.isSignIn,
    });
  };
  return Object.fromEntries(Object.entries(rows).map(([name, row]) => [name, call(row)])) as Client<Rows>;
}
