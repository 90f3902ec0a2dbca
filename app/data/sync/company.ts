import { AppSession, clearCompanyData, keyStore } from '@/core/session';
import { KWBDatabase } from '@/data/database';
import { events } from '@/data/events';
import { TemplateStore } from '@/data/stores';
import type { UserInfo } from '@/domain/records';

/** The passwords of the call centres stay in memory. */
export function storeUserInfo(userInfo: Partial<UserInfo>) {
  const { vhPassword: _vh, cctPassword: _cct, ...stored } = userInfo;
  keyStore.set({ '@user_info': JSON.stringify(stored) });
  AppSession.userInfo = userInfo;
}

/** Until closed seats and rules are known, no free seat takes a tap, and nobody works with a sold ticket. */
export function awaitCompany() {
  AppSession.appAwaitsCompany = true;
  TemplateStore.setRefreshing(true);
}

/** The user works for another company from now on: all that belongs to the former one goes, and screens load anew. */
export function enterCompany(userInfo: Partial<UserInfo>) {
  keyStore.remove(['@company_info', '@app_system_config', '@app_js_config']);
  Object.assign(AppSession, { companyInfo: {}, systemConfig: {}, jsConfig: {}, stopPoints: [], dataPoints: [] });
  storeUserInfo(userInfo);
  // The next synchronisation finds a new device. It may have to wait for the former company's answers.
  KWBDatabase.claim('');
  events.emit('RETARGET_APPLICATION');
  clearCompanyData();
  awaitCompany();
}
