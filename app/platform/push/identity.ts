import type { Push } from './types';

const ADDRESS = process.env.EXPO_PUBLIC_PUSH_SERVICE_URL ?? '';
const APP_ID = process.env.EXPO_PUBLIC_PUSH_APP_ID ?? '';

/** Tells the push service something about this device. Without an address or a key nobody is told. */
function tell(change: object) {
  if (!ADDRESS || !APP_ID) return;
  void fetch(`${ADDRESS}/v1/identity`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ app_id: APP_ID, ...change }),
  }).catch(() => undefined);
}

export const identity: Pick<Push, 'login' | 'logout' | 'setLanguage' | 'addTrigger'> = {
  login: (externalId) => tell({ external_id: externalId }),
  logout: () => tell({ external_id: '' }),
  setLanguage: (language) => tell({ language }),
  addTrigger: (key, value) => tell({ triggers: { [key]: value } }),
};
