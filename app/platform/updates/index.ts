import { reloadAppAsync } from 'expo';
import * as System from 'expo-updates';
import type { Updates } from './types';

export type { Updates } from './types';

async function takeNewer() {
  const { isAvailable } = await System.checkForUpdateAsync();
  if (!isAvailable) return;
  await System.fetchUpdateAsync();
  await System.reloadAsync();
}

export const updates: Updates = {
  async checkAtStart() {
    // The system refuses a bundle without a valid signature; the app goes on with the one it has.
    if (System.isEnabled) await takeNewer().catch(() => undefined);
  },
  restart: () => reloadAppAsync(),
  label: System.isEmbeddedLaunch ? '' : (System.updateId ?? ''),
};
