import { stringify } from 'qs';

export interface Answer {
  status: number;
  body: unknown;
  /** What stands at a path of the answer, as "data.items.0.status". */
  at(path: string): unknown;
}

export type Client = (method: string, path: string, fields?: object, token?: unknown) => Promise<Answer>;

const within = (value: unknown, path: string) =>
  path.split('.').reduce<unknown>((found, name) => (found as Record<string, unknown> | undefined)?.[name], value);

export const client =
  (url: string): Client =>
  async (method, path, fields = {}, token = '') => {
    const inQuery = method === 'GET' || method === 'DELETE';
    const response = await fetch(`${url}${path}${inQuery ? `?${stringify(fields)}` : ''}`, {
      method,
      headers: { 'content-type': 'application/json', authorization: `Bearer ${String(token)}` },
      body: inQuery ? undefined : JSON.stringify(fields),
    });
    const text = await response.text();
    const body: unknown = text ? JSON.parse(text) : {};
    return { status: response.status, body, at: (where) => within(body, where) };
  };

/** The access token of a demo account. */
export async function tokenOf(call: Client, username: string): Promise<unknown> {
  const answer = await call('POST', '/account/v1/oauth/token', {
    grant_type: 'password',
    username,
    password: 'demo1234',
  });
  return answer.at('access_token');
}
