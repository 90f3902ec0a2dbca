import { DevSettings, Platform } from 'react-native';
import { plainStore } from '@/platform/storage';

const KEY = 'developer/kit';

/** In a browser the kit page has its own address; a phone opens it from the developer menu. */
function wantsKit(): boolean {
  if (Platform.OS === 'web') return location.pathname === '/kit';
  const isOpen = plainStore.get(KEY) === 'true';
  DevSettings.addMenuItem(isOpen ? 'Open the app' : 'Open the kit page', () => {
    plainStore.set({ [KEY]: String(!isOpen) });
    DevSettings.reload();
  });
  return isOpen;
}

/** Opens the kit page instead of the app where a developer asks for it. A release bundle holds none of it. */
export function openedKit(): boolean {
  if (__DEV__) {
    if (wantsKit()) {
      void import('@/kit/entry');
      return true;
    }
  }
  return false;
}
