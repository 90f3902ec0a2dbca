import { device } from '@/platform/device';
import { AppSession } from '@/core/session';
import type { ServiceRecord } from '@/domain/records';
import { KWBDatabase } from './database';
import { equals } from './filter';

const ofPlatform = device.os === 'android' ? 2 : 3;

/** Whole ids and names, however they are listed: "12" is not among those who see what is meant for "112". */
function isNamed({ user }: ServiceRecord): boolean {
  const names = user.split(/[\s,;:|~/"'()[\]{}]+/);
  const { userId, userUsername } = AppSession;
  return (userId !== '' && names.includes(userId)) || (userUsername !== '' && names.includes(userUsername));
}

const isVisible = (service: ServiceRecord) =>
  service.status === 1 || service.status === 4 || service.status === ofPlatform || isNamed(service);

/** The remote service records that the signed-in user sees on this device. */
export const ServiceHandler = {
  /** Whether there is a record of the code, also one that the user does not see. */
  isListed: (code: string) => KWBDatabase.read('ServiceSchema', equals('code', code)).length > 0,
  getService: () => KWBDatabase.read('ServiceSchema', undefined, 'sortOrder').filter(isVisible),
  getServiceByCode: (code: string) =>
    KWBDatabase.read('ServiceSchema', equals('code', code), 'sortOrder').filter(isVisible),
};
