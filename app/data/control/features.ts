import { JsonUtil } from '@/core/json';
import { KWBCache, type FeatureRule } from '@/core/runtime';
import { AppSession } from '@/core/session';

const same = (values: unknown, user: readonly string[]) =>
  JsonUtil.listIn(values).some((value) => value !== '' && user.includes(String(value)));

const isPart = (parts: unknown, fits: (part: string) => boolean) =>
  JsonUtil.listIn(parts).some((part) => typeof part === 'string' && part !== '' && fits(part));

/** Whether a remote feature is meant for the signed-in user. */
export function isABTesting(rule: FeatureRule | undefined): boolean {
  const { userId, userUsername } = AppSession;
  if (!rule || !userId || !userUsername) return false;
  return (
    Boolean(rule.all) ||
    same(rule.users, [userId, userUsername]) ||
    isPart(rule.prefixes, (part) => userUsername.startsWith(part)) ||
    isPart(rule.suffixes, (part) => userUsername.endsWith(part))
  );
}

/** The value that a feature's data holds for the signed-in user: by id, by name, or by a part of the name. */
export function getDataABTesting(data: Record<string, unknown> | undefined): unknown {
  const { userId, userUsername } = AppSession;
  const key = Object.keys(data ?? {}).find(
    (name) => name === userId || name === userUsername || userUsername.startsWith(name) || userUsername.endsWith(name),
  );
  return key === undefined ? undefined : data?.[key];
}

/** What a remote feature holds for the signed-in user. Nothing: the feature is not meant for them. */
export function featureFor<Data extends object>(name: string): Partial<Data> | undefined {
  const rule = KWBCache.appConfigFeature[name];
  return isABTesting(rule) ? ((getDataABTesting(rule?.data) ?? {}) as Partial<Data>) : undefined;
}

/** Staff of the maker, who may see and choose every company. */
export const isKWBAccount = (userName: string, account: { type?: number } | undefined) =>
  userName.endsWith('.kwb') && account?.type === 1;

export const worksForMaker = () => isKWBAccount(AppSession.userUsername, AppSession.userInfo);
