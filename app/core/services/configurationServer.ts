import { AppEnvironment } from '@/core/settings';
import { client, get } from './endpoint';

/** The configuration server, which holds the list of remote services. */
export const KWBAdmin = client(
  { baseUrl: AppEnvironment.PARSE_URL, basicCredential: AppEnvironment.PARSE_TOKEN },
  { getService: get<object, { results?: unknown }>('/parse/classes/Config') },
);
