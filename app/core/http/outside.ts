import { KWBNative } from '@/core/runtime';
import { unexpected, type Failure, type FailureKind, type Reply } from './types';

/** Phones never give up a request by themselves. */
const PATIENCE = 30_000;

export interface OutsideRequest {
  url: string;
  headers?: Readonly<Record<string, string>>;
  /** Posted as JSON. */
  json?: object;
  /** Posted as a form of several parts; a picture goes as its Base64 text. */
  form?: Readonly<Record<string, string>>;
  /** The user waits for it, and can touch nothing meanwhile. */
  showLoading?: boolean;
  /** What it says when it refuses is an answer too. */
  takesRefusals?: boolean;
}

const failed = (kind: FailureKind, status = 0): Failure => ({ ok: false, kind, status, code: '', message: '' });

const isType = (name: string) => name.toLowerCase() === 'content-type';

/** The client names the type of a form itself, as only it knows the boundary between the parts. */
function formOf({ headers = {}, form = {} }: OutsideRequest): RequestInit {
  const body = new FormData();
  for (const [name, value] of Object.entries(form)) body.append(name, value);
  const others = Object.entries(headers).filter(([name]) => !isType(name));
  return { method: 'POST', headers: Object.fromEntries(others), body };
}

function contentOf(request: OutsideRequest): RequestInit {
  const { headers = {}, json, form } = request;
  if (form) return formOf(request);
  if (!json) return { headers };
  // A header that is written twice, in whatever case, goes out with both values.
  const named = Object.keys(headers).some(isType) ? headers : { 'Content-Type': 'application/json', ...headers };
  return { method: 'POST', headers: named, body: JSON.stringify(json) };
}

/**
 * The sign-in page of a hotel's network, or a gateway's, in place of the answer. Only a form may be answered with a page.
 */
const isStray = (answer: string, { form }: OutsideRequest) => !form && /^\s*</.test(answer);

/**
 * Asks an address that is none of the company's services, for the text of its answer. It learns nothing of who asks: no
 * token, no cookies, none of the headers by which the services know a device.
 */
export async function sendOutside(request: OutsideRequest): Promise<Reply<string>> {
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), PATIENCE);
  if (request.showLoading) KWBNative.showLoading();
  try {
    const { signal } = patience;
    const response = await fetch(request.url, { ...contentOf(request), credentials: 'omit', signal });
    const data = await response.text();
    if (response.ok && isStray(data, request)) return failed('server', response.status);
    if (response.status === 200 || request.takesRefusals) return { ok: true, status: 200, data };
    if (response.ok) return unexpected(response.status);
    return failed(response.status < 500 ? 'refused' : 'server', response.status);
  } catch {
    return failed(patience.signal.aborted ? 'timeout' : 'network');
  } finally {
    clearTimeout(timer);
    if (request.showLoading) KWBNative.hideLoading();
  }
}
