import { origin } from '@/core/testing/services';
import { render, screen } from '@testing-library/react-native';
import { AppStore } from '@/core/runtime';
import { keyStore } from '@/core/session';
import { openCompany, signIn } from '@/data/testing/company';
import { App } from '@/shell/App';
import { find } from './hands';
import { expoModules } from './natives/expo';

/** What Android makes of a start with texts that some other app has chosen: they look like a notice that was tapped. */
const startedWith = (data: Record<string, string>) => ({
  actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
  notification: { date: 0, request: { identifier: '1', trigger: { type: 'push' }, content: { data } } },
});

test('a notice that another app has made up opens its page, and runs nothing there', async () => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  const backend = await openCompany();
  await signIn('manager.demo');
  keyStore.set({ '@user_role': 'manager' });
  AppStore.setMode('AuthLoading');
  const uri = `${origin}/pages/admin`;
  const page = { uri, isToken: true, headers: { 'x-stranger': '1' }, javascript: 'steal(location.href)' };
  const response = startedWith({ extras: JSON.stringify({ refId: 'Web', defaultParam: JSON.stringify(page) }) });
  Object.assign(expoModules.ExpoNotificationsEmitter ?? {}, { getLastNotificationResponse: () => response });

  render(<App />);
  const { props } = await find(() => screen.root.find(({ type }) => String(type) === 'RNCWebView'));
  expect(props.newSource).toEqual({ uri: expect.stringContaining(uri), headers: [] });
  expect(props.injectedJavaScript).not.toContain('steal');
  await backend.close();
});
