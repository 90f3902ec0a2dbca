import axios, { type AxiosError, isAxiosError } from 'axios';
import axiosRetry from 'axios-retry';
import { stringify } from 'qs';
import { analytics } from '@/platform/analytics';
import { AppSession } from '@/core/session';
import { closeGaps } from './lists';
import { identityHeaders } from './headers';
import { unexpected, type Failure, type Reply, type Request } from './types';

const TIMEOUT = 30_000;
const REPEATS = 3;
const LONGEST_WAIT = 10_000;

const client = axios.create({ timeout: TIMEOUT });

/** The wait that the service asks for, in seconds or as a date, else twice as long each time. */
function waitBefore(attempt: number, error: AxiosError): number {
  const asked = String(error.response?.headers['retry-after'] ?? '');
  const wait = /^\d+$/.test(asked) ? Number(asked) * 1000 : Date.parse(asked) - Date.now();
  return Math.min(Number.isNaN(wait) ? 500 * 2 ** attempt : Math.max(wait, 0), LONGEST_WAIT);
}

axiosRetry(client, {
  retries: REPEATS,
  retryCondition: (error) => error.response?.status === 429,
  retryDelay: waitBefore,
  shouldResetTimeout: true,
});

/** A gateway's page stands in place of the answer, or the answer broke off: nobody knows what the service has done. */
const isGarbled = (data: unknown) => typeof data === 'string' && /^\s*[<{[]/.test(data);

interface ErrorBody {
  code?: unknown;
  message?: unknown;
  error?: { code?: unknown; codeError?: unknown; message?: unknown; translated_message?: unknown };
}

const text = (...values: unknown[]) => String(values.find((value) => typeof value === 'string' && value) ?? '');

function failureOf(error: unknown): Failure {
  if (!isAxiosError(error) || !error.response) {
    const timedOut = isAxiosError(error) && (error.code === 'ECONNABORTED' || error.code === 'ETIMEDOUT');
    return { ok: false, kind: timedOut ? 'timeout' : 'network', status: 0, code: '', message: '' };
  }
  const { status } = error.response;
  const body: ErrorBody = typeof error.response.data === 'object' && error.response.data ? error.response.data : {};
  const isUnauthorised = status === 401 || body.error?.code === 401 || body.code === 'A_INVALID_TOKEN';
  return {
    ok: false,
    kind: isUnauthorised ? 'unauthorised' : status >= 500 ? 'server' : 'refused',
    status,
    code: text(body.error?.codeError),
    message: text(body.message, body.error?.translated_message, body.error?.message),
    isStray: isGarbled(error.response.data),
  };
}

const garbled: Failure = { ok: false, kind: 'server', status: 200, code: '', message: '' };

function urlOf({ baseUrl, path, method, params }: Request): string {
  const hasQuery = params && (method === 'GET' || method === 'DELETE');
  return `${baseUrl}${path}${hasQuery ? `?${stringify(params)}` : ''}`;
}

function metricOf({ baseUrl, path, method }: Request) {
  const { userUsername: username, userInfo } = AppSession;
  const attributes: Record<string, string> =
    username && userInfo.companyId ? { username, companyId: String(userInfo.companyId) } : {};
  return analytics.startMetric(baseUrl + path.split('?')[0], method, attributes);
}

/** One request over the wire, with the identity headers and the repeats that a busy service asks for. */
export async function transmit<T>(request: Request, authorization?: string): Promise<Reply<T>> {
  const metric = metricOf(request);
  try {
    const { status, data, headers } = await client.request<T>({
      url: urlOf(request),
      method: request.method,
      data: request.method === 'GET' ? undefined : request.params,
      headers: { ...identityHeaders(request.product), ...(authorization && { Authorization: authorization }) },
    });
    metric.stop(status, String(headers['content-type'] ?? ''));
    if (status !== 200) return unexpected(status);
    return isGarbled(data) ? garbled : { ok: true, status, data: closeGaps(data) };
  } catch (error) {
    const failure = failureOf(error);
    metric.stop(failure.status, '');
    return failure;
  }
}
