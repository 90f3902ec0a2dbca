import { AppSession, clearCompanyData, keyStore } from '@/core/session';
import { KWBDatabase } from '@/data/database';
import { events } from '@/data/events';
import type { UserInfo } from '@/domain/records';

/** The passwords of the call centres stay in memory. */
export function storeUserInfo(userInfo: Partial<UserInfo>) {
  const { vhPassword: _vh, cctPassword: _cct, ...stored } = userInfo;
  keyStore.set({ '@user_info': JSON.stringify(stored) });
  AppSession.userInfo = userInfo;
}

/** The user works for another company from now on: all that belongs to the former one goes, and screens load anew. */
export function enterCompany(userInfo: Partial<UserInfo>) {
  keyStore.remove(['@company_info', '@app_system_config', '@app_js_config']);
  Object.assign(AppSession, { companyInfo: {}, systemConfig: {}, jsConfig: {}, stopPoints: [], dataPoints: [] });
  storeUserInfo(userInfo);
  // The next synchronisation finds a new device: no seat takes a tap there before the company's rules are known.
  KWBDatabase.claim('');
  events.emit('RETARGET_APPLICATION');
  clearCompanyData();
}
