import { ServiceCode } from '@/core/settings';
import { parametersOf } from '@/data/control';

/** Where the web form is that takes opinions; nothing while there is none. */
export function survey(): { url: string; headers?: Record<string, string> } | undefined {
  const { url, headers } = parametersOf(ServiceCode.APP_CONFIG_SURVEY);
  return typeof url === 'string' && url ? { url, headers: headers as Record<string, string> | undefined } : undefined;
}
