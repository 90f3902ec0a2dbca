import { Linking } from 'react-native';
import type { Links } from './types';

export type { Links } from './types';

export const links: Links = {
  open: (url) =>
    Linking.openURL(url).then(
      () => true,
      () => false,
    ),
  openSettings: () => Linking.openSettings(),
  initial: async () => (await Linking.getInitialURL()) ?? undefined,
  subscribe(handler) {
    const subscription = Linking.addEventListener('url', ({ url }) => handler(url));
    return () => subscription.remove();
  },
};
