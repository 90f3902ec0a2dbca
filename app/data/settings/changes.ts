import { AppSession } from '@/core/session';

/** The company's settings are known. Without them there is no form for tickets. */
export const hasSettings = () => AppSession.systemConfig.priceConfig !== undefined;

/** Until then a form would be filled in without the company's rules: on a new device they are still on their way. */
export const areRulesKnown = () => !AppSession.appAwaitsCompany && hasSettings();

let saves = 0;

/** A save took effect: whatever was read before may hold the former settings. */
export function settingsSaved() {
  saves += 1;
}

/** Tells later whether the company's settings are still those of now, as far as this app has changed them. */
export function sameSettings(): () => boolean {
  const before = saves;
  return () => before === saves;
}
