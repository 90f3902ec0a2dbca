import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'ToLvAn',
  slug: 'operator-back-office',
  scheme: 'tolvan',
  version: '1.0.0',
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  ios: { bundleIdentifier: 'app.tolvan.manager', buildNumber: '1', supportsTablet: true },
  android: { package: 'app.tolvan.manager', versionCode: 1 },
  web: { bundler: 'metro', output: 'single', name: 'ToLvAn' },
};

export default config;
