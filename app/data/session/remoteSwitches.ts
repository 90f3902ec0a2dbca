import { JsonUtil } from '@/core/json';
import { KWBCache, type FeatureRule } from '@/core/runtime';
import { ServiceCode } from '@/core/settings';
import { ServiceHandler } from '@/data/database';
import type { ServiceRecord } from '@/domain/records';

const parameterOf = (services: readonly ServiceRecord[], code: string) =>
  JsonUtil.recordIn(services.find((service) => service.code === code)?.defaultParam);

export const CacheManager = {
  /** Takes the remote features and values from the service list; left out, from the one that the device keeps. */
  cacheServices(services: readonly ServiceRecord[] = ServiceHandler.getService()) {
    KWBCache.appConfigFeature = parameterOf(services, ServiceCode.APP_CONFIG_FEATURE) as Record<string, FeatureRule>;
    KWBCache.appConfigData = parameterOf(services, ServiceCode.APP_CONFIG_DATA);
  },
};
