/*
 * Runs a sign-in over keys left from an earlier attempt, then checks which of them the store still
 * holds and which token is in memory.
 */
import { AppSession, beginSession, keyStore } from '.';

test('who signs in finds the device settings, and nothing of whoever was refused before', () => {
  keyStore.set({ '@agent_id': '1103', '@app_company': '{"id":"102"}', '@fcm_token_trigger': 'true' });
  keyStore.set({ '@user_username': 'an', '@printer_address': 'printer' });
  beginSession({ access_token: 'new', refresh_token: 'r', expires_in: 60 });
  // Of the seeded keys only the username and the printer address survive, as forgetSessionKeys
  // spares both; the other three come from storeTokens.
  expect(keyStore.keys().sort()).toEqual([
    '@printer_address',
    '@user_expired',
    '@user_refresh',
    '@user_token',
    '@user_username',
  ]);
  expect(AppSession.userToken).toBe('new');
});
