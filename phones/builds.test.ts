import { execFileSync } from 'node:child_process';
import { join } from 'node:path';

interface Named {
  $: { 'android:name': string; 'tools:node'?: string };
}
interface Declared {
  ios: { infoPlist: Record<string, unknown> };
  android: { manifest: { manifest: { 'uses-permission': Named[]; application: [{ service?: Named[] }] } } };
}

const expo = join(__dirname, '../node_modules/.bin/expo');
const printed = execFileSync(expo, ['config', '--type', 'introspect', '--json'], { encoding: 'utf8' });
const { ios, android } = (JSON.parse(printed) as { _internal: { modResults: Declared } })._internal.modResults;
const { infoPlist } = ios;
const manifest = android.manifest.manifest;

/** The stores ask what each one is for: add one only with an answer to that. */
test('an Android build asks for no more than the app uses', () => {
  const asked = manifest['uses-permission'].filter(({ $ }) => $['tools:node'] !== 'remove');
  expect(asked.map(({ $ }) => $['android:name'].replace('android.permission.', '')).sort()).toEqual([
    'ACCESS_COARSE_LOCATION',
    'ACCESS_FINE_LOCATION',
    'BLUETOOTH',
    'BLUETOOTH_ADMIN',
    'BLUETOOTH_ADVERTISE',
    'BLUETOOTH_CONNECT',
    'BLUETOOTH_SCAN',
    'CAMERA',
    'INTERNET',
    'MODIFY_AUDIO_SETTINGS',
    'READ_EXTERNAL_STORAGE',
    'USE_BIOMETRIC',
    'USE_FINGERPRINT',
    'VIBRATE',
    'WRITE_EXTERNAL_STORAGE',
  ]);
  expect(manifest.application[0].service ?? []).toEqual([]);
});

/** Whoever starts it chooses texts that look like a tapped notice. */
test('no web page can start the Android app', () => {
  expect(JSON.stringify(manifest.application)).not.toContain('android:scheme');
});

test('an iPhone build gives a reason in Vietnamese for all that it asks for, and wakes for messages only', () => {
  const reasons = Object.entries(infoPlist).filter(([name]) => name.endsWith('UsageDescription'));
  expect(reasons.map(([name]) => name.replace(/^NS|UsageDescription$/g, '')).sort()).toEqual([
    'BluetoothAlways',
    'Camera',
    'FaceID',
    'LocalNetwork',
    'LocationAlways',
    'LocationAlwaysAndWhenInUse',
    'LocationWhenInUse',
    'Motion',
    'PhotoLibrary',
    'UserTracking',
  ]);
  for (const [, reason] of reasons) expect(reason).toMatch(/^Cho phép /);
  expect(infoPlist.CFBundleDevelopmentRegion).toBe('vi');
  // Without it, iOS ends at its start what the newest Xcode has built.
  expect(infoPlist).toHaveProperty('UIApplicationSceneManifest');
  // The package that hears messages in the background wants "fetch" as well.
  expect(infoPlist.UIBackgroundModes).toEqual(['fetch', 'remote-notification']);
});
