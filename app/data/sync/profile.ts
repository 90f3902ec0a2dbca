import { quiet, readReply, together } from '@/core/http';
import { JsonUtil } from '@/core/json';
import { KWBAuth, KWBOpx, type Params } from '@/core/services';
import { AppSession, keyStore, lastUsername, sameCompany, sameSession } from '@/core/session';
import { events } from '@/data/events';
import { KWBConverter } from '@/data/records';
import type { UserInfo } from '@/domain/records';
import { enterCompany, storeUserInfo } from './company';

/** On unless the user has switched them off. */
const deviceSwitches = ['@biometric_trigger', '@printer_ble_trigger', '@printer_lan_trigger'];

/** What staff of the maker choose in place of the company that they belong to. */
export interface CompanyChoice {
  id: string;
  name?: string;
  fullName?: string;
  companyCode?: string;
}

/** The user's company fields as the choice on this device has them; none without a choice. */
export function chosenCompany(): Partial<UserInfo> {
  const choice = JsonUtil.parseJsonString(keyStore.get('@app_company')) as Partial<CompanyChoice> | null;
  if (!choice?.id) return {};
  const { id, name = '', fullName = '', companyCode = '' } = choice;
  return { companyId: String(id), companyName: name, companyFullName: fullName, companyCode };
}

/** Reads the user's profile into the session, or gives nothing when it cannot be read. */
async function fetchProfile(accessToken: string): Promise<UserInfo | undefined> {
  const isCurrent = sameSession();
  const reply = await KWBAuth.profile({ access_token: accessToken }, quiet);
  if (!reply.ok || !isCurrent()) return undefined;

  const record = reply.data.data ?? {};
  const profile = KWBConverter.convertManager(record);
  if (!profile) return undefined;
  const userInfo = { ...profile, ...chosenCompany() };
  const switches = keyStore.getMany(deviceSwitches);
  const userId = String(record.Id ?? '');
  const username = String(record.PrimaryAccount || record.Username || '');
  const isAnother = !['', username].includes(lastUsername.read());
  keyStore.set({
    ...Object.fromEntries(deviceSwitches.map((key) => [key, switches[key] || 'true'])),
    // A finger that the phone knows may be the former user's.
    ...(isAnother && { '@biometric_trigger': 'false' }),
    '@user_id': userId,
    '@user_username': username,
  });
  lastUsername.save(username);
  storeUserInfo(userInfo);
  Object.assign(AppSession, { userId, userUsername: String(record.Username ?? '') });
  return userInfo;
}

export const KWBFetch = { fetchProfile };

/** The office or agent as the operator system knows it, which is newer than the profile's. */
function sellerOf(seller: Params, profile: UserInfo): Partial<UserInfo> {
  const text = (name: string, known: string) => String(seller[name] || known);
  return {
    agentId: text('AgentId', profile.agentId),
    agentCode: text('AgentCode', profile.agentCode),
    agentType: Number(seller.AgentType) || profile.agentType,
    agentName: text('AgentName', profile.agentName),
    agentFullName: text('AgentFullName', profile.agentFullName),
    agentAddress: text('AgentAddress', profile.agentAddress),
    agentPhone: text('AgentPhone', profile.agentPhone),
  };
}

/** The user's profile and rights, as they are now. */
export async function syncConfig(): Promise<boolean> {
  const isCurrent = sameCompany();
  const access = () => ({ access_token: AppSession.userToken });
  const replies = await together(KWBAuth.profile(access(), quiet), KWBOpx.getUser(access(), quiet));
  const reply = readReply(replies, ([user, seller]) => {
    const profile = KWBConverter.convertManager(user.data);
    return profile && { ...profile, ...sellerOf(seller.data ?? {}, profile), ...chosenCompany() };
  });
  if (!reply.ok || !isCurrent()) return false;
  const isSameCompany = reply.data.companyId === AppSession.userInfo.companyId;
  if (isSameCompany) storeUserInfo(reply.data);
  else enterCompany(reply.data);
  events.emit('SYNC_CONFIG');
  events.emit('TAB_HOME');
  return true;
}
