import { AppEnvironment } from '@/core/settings';
import { client, get, type Params } from './endpoint';

/** The configuration server, which holds the list of remote services. */
export const KWBAdmin = client(
  { baseUrl: AppEnvironment.PARSE_URL, basicCredential: AppEnvironment.PARSE_TOKEN },
  { getService: get<object, { results?: Params[] }>('/parse/classes/Config') },
);
