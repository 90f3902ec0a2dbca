import { RootNavigation } from '@/core/navigation';
import { KWBCache } from '@/core/runtime';

/** Shows where an address is, if the company's remote data say who knows that. The device itself has told its address. */
export function openAddress(ip: string) {
  const { ipLookupUrl } = KWBCache.appConfigData;
  if (typeof ipLookupUrl !== 'string' || !ipLookupUrl || !ip) return;
  RootNavigation.navigate('Web', { uri: ipLookupUrl.replace('{0}', () => encodeURIComponent(ip)) });
}
