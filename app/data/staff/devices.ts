import { Toast } from '@/core/dialogs';
import { overlayOnly, tellFailure, type Reply } from '@/core/http';
import { KWBAuth } from '@/core/services';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { CompanyStore } from '@/data/stores';
import type { DeviceRecord } from '@/domain/records';
import { DeviceState } from '@/domain/staff';

const decide = ({ id }: DeviceRecord, isAllowed: boolean): Promise<Reply<unknown>> => {
  const status = isAllowed ? DeviceState.ALLOWED : DeviceState.BLOCKED;
  return KWBAuth.putDevice({ companyId: AppSession.userInfo.companyId, id, status, login_status: 0 }, overlayOnly);
};

/**
 * Lets devices in, or keeps them out, and tells what became of it. Each request settles alone: what was decided shows
 * in the lists, also where another one failed. Resolves to whether all succeeded.
 */
export async function decideDevices(devices: readonly DeviceRecord[], isAllowed: boolean): Promise<boolean> {
  const replies = await Promise.all(devices.map((device) => decide(device, isAllowed)));
  const failure = replies.find((reply) => !reply.ok);
  if (failure && !failure.ok) tellFailure(failure);
  else Toast.show(strings(isAllowed ? 'toast_accept_request' : 'toast_deny_request'));
  void CompanyStore.reload();
  return !failure;
}

/**
 * Decides on all devices that are shown and still wait: what a colleague has decided on meanwhile stays as it is.
 */
export async function decideAll(shown: readonly DeviceRecord[], isAllowed: boolean): Promise<boolean> {
  if ((await CompanyStore.reload()) !== 'loaded') {
    if (CompanyStore.failure) tellFailure(CompanyStore.failure);
    return false;
  }
  const waiting = new Set(CompanyStore.devices.map(({ id }) => id));
  const devices = shown.filter(({ id }) => waiting.has(id));
  return devices.length > 0 && decideDevices(devices, isAllowed);
}
