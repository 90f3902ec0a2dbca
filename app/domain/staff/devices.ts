import { DateUtil } from '@/core/dates';
import type { DeviceRecord } from '@/domain/records';

export const DeviceState = { WAITS: 0, ALLOWED: 1, BLOCKED: 2 } as const;

/** Browsers send their names encoded for an address; phones may have a "%" of their own. */
function decoded(name: string): string {
  try {
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}

export const deviceText = ({ os, osVersion, deviceName }: DeviceRecord) =>
  `${os} ${osVersion} - ${decoded(deviceName)}`;

export const requestedAt = ({ timeRequestLogin, dateRequestLogin }: DeviceRecord) =>
  `${timeRequestLogin} - ${DateUtil.convertLocal(dateRequestLogin)}`;

export const isWaiting = ({ status }: DeviceRecord) => status === DeviceState.WAITS;

/** What can be decided: somebody who waits may be let in or kept out, anybody else the other way round. */
export const mayBlock = (device: DeviceRecord) => isWaiting(device) || device.status === DeviceState.ALLOWED;
export const mayAllow = (device: DeviceRecord) => isWaiting(device) || device.status === DeviceState.BLOCKED;
