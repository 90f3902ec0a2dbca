import { JsonUtil } from '@/core/json';
import { KWBCache } from '@/core/runtime';
import { ServiceCode } from '@/core/settings';
import { ServiceHandler } from '@/data/database';
import type { ServiceRecord } from '@/domain/records';

function parameterOf(services: readonly ServiceRecord[], code: string): Record<string, never> {
  const value = JsonUtil.parseJsonString(services.find((service) => service.code === code)?.defaultParam);
  return typeof value === 'object' && value !== null ? (value as Record<string, never>) : {};
}

export const CacheManager = {
  /** Takes the remote features and values from the service list; left out, from the one that the device keeps. */
  cacheServices(services: readonly ServiceRecord[] = ServiceHandler.getService()) {
    KWBCache.appConfigFeature = parameterOf(services, ServiceCode.APP_CONFIG_FEATURE);
    KWBCache.appConfigData = parameterOf(services, ServiceCode.APP_CONFIG_DATA);
  },
};
