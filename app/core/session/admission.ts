import type { UserInfo } from '@/domain/records';
import { AppEnvironment } from '@/core/settings';

/** Role groups 1 to 5 may use this app; others need its own permission entry, whatever the flags around it. */
export function isAdmitted({ roleGroups = 0, info = '' }: Pick<Partial<UserInfo>, 'roleGroups' | 'info'>) {
  return (roleGroups >= 1 && roleGroups <= 5) || info.includes(AppEnvironment.ROLE_PERMISSION);
}
