import type { CompanyInfo, UserInfo } from '@/domain/records';
import type { JsConfig, SystemConfig } from '@/domain/company';

export interface AppLocation {
  latitude: number;
  longitude: number;
}

const empty = () => ({
  userToken: '',
  userRefresh: '',
  /** Unix seconds, as text */
  userExpired: '',
  userId: '',
  userUsername: '',
  userRole: '',
  userInfo: {} as Partial<UserInfo>,
  companyInfo: {} as Partial<CompanyInfo>,
  systemConfig: {} as Partial<SystemConfig>,
  jsConfig: {} as Partial<JsConfig>,
  agentId: '',
  /** The session was restored and its user let in. */
  appInitialize: false,
  /** The synchronisation at the start has ended. */
  appComplete: false,
  /** The service list has been read since the start. */
  appServicesRead: false,
  /** A notice that was tapped before it could be opened. */
  appNotification: undefined as Record<string, unknown> | undefined,
  appUrl: undefined as string | undefined,
  appDynamicUrl: undefined as string | undefined,
  stopPoints: [] as Record<string, unknown>[],
  dataPoints: [] as Record<string, unknown>[],
});

/**
 * The signed-in session, read by every part of the app. Writing a field redraws nothing.
 * `generation` counts the sessions of this process: an answer that belongs to an earlier one is dropped.
 */
export const AppSession = {
  ...empty(),
  generation: 0,
  appLocation: undefined as AppLocation | undefined,
  currentRouteName: '',
};

export function emptySession() {
  Object.assign(AppSession, empty());
  AppSession.generation += 1;
}
