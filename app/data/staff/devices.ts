import { DialogAlertHolder, Toast } from '@/core/dialogs';
import { isInDoubt, overlayOnly, tellFailure, type Reply } from '@/core/http';
import { inTurn } from '@/core/latest/inTurn';
import { KWBAuth } from '@/core/services';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { CompanyStore, readDevices } from '@/data/stores';
import type { DeviceRecord } from '@/domain/records';
import { DeviceState, isWaiting } from '@/domain/staff';

const decide = ({ id }: DeviceRecord, status: number): Promise<Reply<unknown>> =>
  KWBAuth.putDevice({ companyId: AppSession.userInfo.companyId, id, status, login_status: 0 }, overlayOnly);

/** What became of these devices; where they are all of one account, its own are enough. */
function readAgain(devices: readonly DeviceRecord[]) {
  const [username, ...others] = new Set(devices.map((device) => device.username));
  return readDevices(others.length === 0 ? { username } : {}, overlayOnly);
}

/** Those on which nobody has decided since they were shown, or nothing when that cannot be read. */
async function stillOpen(devices: readonly DeviceRecord[]): Promise<readonly DeviceRecord[] | undefined> {
  if (!devices.some(isWaiting)) return devices;
  const reply = await readAgain(devices);
  if (!reply.ok) {
    tellFailure(reply);
    return undefined;
  }
  const waiting = new Set(reply.data.filter(isWaiting).map(({ id }) => id));
  return devices.filter((device) => !isWaiting(device) || waiting.has(device.id));
}

/** Whether all stand as they should by now: an answer may have got lost behind the decision. */
async function areDecided(devices: readonly DeviceRecord[], status: number): Promise<boolean> {
  const reply = await readAgain(devices);
  const done = new Set(reply.ok ? reply.data.filter((device) => device.status === status).map(({ id }) => id) : []);
  return devices.every(({ id }) => done.has(id));
}

async function decideOpen(devices: readonly DeviceRecord[], isAllowed: boolean): Promise<boolean> {
  const open = await stillOpen(devices);
  if (!open) return false;
  const status = isAllowed ? DeviceState.ALLOWED : DeviceState.BLOCKED;
  const replies = await Promise.all(open.map((device) => decide(device, status)));
  const isDone = replies.every((reply) => reply.ok) || (replies.some(isInDoubt) && (await areDecided(open, status)));
  const failure = replies.find((reply) => !reply.ok);
  if (!isDone && failure && !failure.ok) tellFailure(failure);
  else if (open.length > 0) Toast.show(strings(isAllowed ? 'toast_accept_request' : 'toast_deny_request'));
  else DialogAlertHolder.alert(strings('title_alert_request'), strings('message_alert_decided_device'));
  void CompanyStore.reload();
  return isDone;
}

/**
 * Lets devices in, or keeps them out, and tells what became of it. What a colleague has decided on a waiting one
 * meanwhile stays as it is. Each request settles alone: what was decided shows in the lists, also where another one
 * failed. Resolves to whether nothing is left to decide.
 */
export async function decideDevices(devices: readonly DeviceRecord[], isAllowed: boolean): Promise<boolean> {
  const name = devices.map(({ id }) => id).join(' ');
  return (await inTurn('devices', name, () => decideOpen(devices, isAllowed))) ?? false;
}
