import type { DeviceIdentity } from '@/platform/device';
import type { ServiceRecord } from '@/domain/records';

/** Whom a remote switch is meant for. */
export interface FeatureRule {
  all?: boolean;
  users?: string[];
  prefixes?: string[];
  suffixes?: string[];
  data?: Record<string, unknown>;
}

interface RuntimeCache extends DeviceIdentity {
  ipAddress: string | undefined;
  /** The last push message handled; the same one again is skipped. */
  messageId: string;
  /** What the ticket search looks for as soon as it opens. */
  keyword: string;
  /** Seats or ticket codes at which the seat map opens. */
  seatInfos: string[];
  customerInfo: string;
  appServices: ServiceRecord[];
  appConfigFeature: Record<string, FeatureRule>;
  appConfigData: Record<string, unknown>;
  appNavigation: { name?: string; param?: object };
}

/** Values that pass from one part of the app to another. Lives as long as the process, redraws nothing. */
export const KWBCache: RuntimeCache = {
  brand: '',
  systemVersion: '',
  ipAddress: '',
  uniqueId: '',
  deviceId: '',
  deviceName: '',
  device: '',
  manufacturer: '',
  isEmulator: false,
  messageId: '',
  keyword: '',
  seatInfos: [],
  customerInfo: '',
  appServices: [],
  appConfigFeature: {},
  appConfigData: {},
  appNavigation: {},
};
