import { quiet } from '@/core/http';
import { KWBAuth } from '@/core/services';
import { AppSession, keyStore } from '@/core/session';
import { KWBConverter } from '@/data/records';
import type { UserInfo } from '@/domain/records';

/** On unless the user has switched them off. */
const deviceSwitches = ['@biometric_trigger', '@printer_ble_trigger', '@printer_lan_trigger'];

/** The passwords of the call centres stay in memory. */
export function storeUserInfo(userInfo: Partial<UserInfo>) {
  const { vhPassword: _vh, cctPassword: _cct, ...stored } = userInfo;
  keyStore.set({ '@user_info': JSON.stringify(stored) });
}

/** Reads the user's profile into the session, or gives nothing when it cannot be read. */
async function fetchProfile(accessToken: string): Promise<UserInfo | undefined> {
  const { generation } = AppSession;
  const reply = await KWBAuth.profile({ access_token: accessToken }, quiet);
  if (!reply.ok || generation !== AppSession.generation) return undefined;

  const record = reply.data.data ?? {};
  const userInfo = KWBConverter.convertManager(record);
  if (!userInfo) return undefined;
  const switches = keyStore.getMany(deviceSwitches);
  const userId = String(record.Id ?? '');
  keyStore.set({
    ...Object.fromEntries(deviceSwitches.map((key) => [key, switches[key] || 'true'])),
    '@user_id': userId,
    '@user_username': String(record.PrimaryAccount || record.Username || ''),
  });
  storeUserInfo(userInfo);
  Object.assign(AppSession, { userId, userUsername: String(record.Username ?? ''), userInfo });
  return userInfo;
}

export const KWBFetch = { fetchProfile };
