import { JsonUtil } from '@/core/json';
import { AppSession, clearCompanyData, keyStore } from '@/core/session';
import { EventTracker } from '@/core/tracking';

const textFields = {
  '@user_token': 'userToken',
  '@user_refresh': 'userRefresh',
  '@user_expired': 'userExpired',
  '@user_role': 'userRole',
  '@user_id': 'userId',
  '@user_username': 'userUsername',
  '@agent_id': 'agentId',
} as const;

const recordFields = {
  '@user_info': 'userInfo',
  '@company_info': 'companyInfo',
  '@app_js_config': 'jsConfig',
  '@app_system_config': 'systemConfig',
} as const;

const keys = [...Object.keys(textFields), ...Object.keys(recordFields)];

/** Brings back the session that the device remembers. */
export function restoreSession() {
  const stored = keyStore.getMany(keys);
  Object.assign(
    AppSession,
    Object.fromEntries(Object.entries(textFields).map(([key, field]) => [field, stored[key] ?? ''])),
    Object.fromEntries(Object.entries(recordFields).map(([key, field]) => [field, JsonUtil.recordIn(stored[key])])),
    { appInitialize: true, appComplete: false },
  );
  // Stores begin with today and the company's settings, and the sign-in screen may have been open since yesterday.
  clearCompanyData();
  EventTracker.setUserId(AppSession.userUsername);
}
