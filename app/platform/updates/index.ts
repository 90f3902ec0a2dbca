import { reloadAppAsync } from 'expo';
import * as System from 'expo-updates';
import { withinTime } from '../withinTime';
import type { Updates } from './types';

export type { Updates } from './types';

/** Later somebody is at work, and a restart would take what they have typed. */
const STARTING = 5000;

async function fetchNewer(): Promise<boolean> {
  const { isAvailable } = await System.checkForUpdateAsync();
  return isAvailable && (await System.fetchUpdateAsync()).isNew;
}

export const updates: Updates = {
  async checkAtStart() {
    if (!System.isEnabled) return;
    // The system refuses a bundle without a valid signature; the app goes on with the one it has.
    if (await withinTime(fetchNewer(), STARTING)) await System.reloadAsync().catch(() => undefined);
  },
  restart: () => reloadAppAsync(),
  label: System.isEmbeddedLaunch ? '' : (System.updateId ?? ''),
};
