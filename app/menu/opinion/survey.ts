import { JsonUtil } from '@/core/json';
import { ServiceCode } from '@/core/settings';
import { ServiceHandler } from '@/data/database';

/** Where the web form is that takes opinions; nothing while there is none. */
export function survey(): { url: string; headers?: Record<string, string> } | undefined {
  const [service] = ServiceHandler.getServiceByCode(ServiceCode.APP_CONFIG_SURVEY);
  const { url, headers } = JsonUtil.recordIn(service?.defaultParam);
  return typeof url === 'string' && url ? { url, headers: headers as Record<string, string> | undefined } : undefined;
}
