import { randomFillSync } from 'node:crypto';
import { Platform } from 'react-native';
import { ExpoSQLite } from './database';
import { FileSystem } from './files';
import { ExpoImageManipulator } from './pictures';

const isAndroid = Platform.OS === 'android';
const granted = async () => ({ status: 'granted', granted: true, canAskAgain: true, expires: 'never' });
const nothing = async () => undefined;

/** The user's answer to the question for the camera. */
export const camera = { isAllowed: true };
const cameraAnswer = async () => ({ ...(await granted()), granted: camera.isAllowed });

/** What the phone keeps in its vault, and whether it gives it away. */
const secrets = new Map<string, string>();
export const vault = { isReadable: true };

function readSecret(name: string) {
  if (!vault.isReadable) throw new Error(`Could not decrypt the value for key ${name}`);
  return secrets.get(vaultName(name)) ?? null;
}

function vaultName(name: string) {
  if (!/^[\w.-]+$/.test(name)) throw new Error(`Invalid key: ${name}`);
  return name;
}

/** Each follows the Kotlin and Swift module of its name in the package that stands above it. */
const natives: Record<string, object> = {
  ExpoSQLite,
  ExpoImageManipulator,
  FileSystem,
  // expo-secure-store
  ExpoSecureStore: {
    AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 1,
    getValueWithKeySync: readSecret,
    setValueWithKeySync: (value: string, name: string) => void secrets.set(vaultName(name), value),
  },
  // expo-crypto
  ExpoCrypto: { getRandomValues: randomFillSync },
  ExpoCryptoAES: { EncryptionKey: class {}, SealedData: class {} },
  // expo-application
  ExpoApplication: {
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
    androidId: isAndroid ? 'abcdef0123456789' : null,
    getIosIdForVendorAsync: async () => '6F4C2E1A-0B5D-4C7E-9A3B-1234567890AB',
  },
  // expo
  ExpoFetchModule: { NativeRequest: class {}, NativeResponse: class {} },
  // expo-constants
  ExponentConstants: { name: 'ToLvAn', platform: { [Platform.OS]: {} } },
  // expo-device
  ExpoDevice: {
    isDevice: true,
    deviceType: 1,
    brand: isAndroid ? 'google' : 'Apple',
    manufacturer: isAndroid ? 'Google' : 'Apple',
    modelId: isAndroid ? null : 'iPhone15,2',
    modelName: isAndroid ? 'Pixel 8' : 'iPhone 14 Pro',
    designName: isAndroid ? 'shiba' : null,
    osVersion: isAndroid ? '14' : '17.2',
    deviceName: 'Điện thoại của An',
  },
  // expo-localization
  ExpoLocalization: { getLocales: () => [{ languageTag: 'vi-VN', languageCode: 'vi' }], getCalendars: () => [] },
  // expo-local-authentication
  ExpoLocalAuthentication: {
    isEnrolledAsync: async () => true,
    hasHardwareAsync: async () => true,
    supportedAuthenticationTypesAsync: async () => [1],
    authenticateAsync: async () => ({ success: true }),
  },
  // expo-tracking-transparency: Android has no such question
  ExpoTrackingTransparency: isAndroid ? {} : { getPermissionsAsync: granted, requestPermissionsAsync: granted },
  // expo-location
  ExpoLocation: { getForegroundPermissionsAsync: granted, requestForegroundPermissionsAsync: granted },
  // expo-screen-orientation
  ExpoScreenOrientation: { lockAsync: nothing, getOrientationAsync: async () => 1 },
  // expo-splash-screen
  ExpoSplashScreen: { setOptions: nothing, preventAutoHideAsync: nothing, hide: nothing },
  // expo-updates
  ExpoUpdates: { isEnabled: false, isEmbeddedLaunch: true },
  // expo-clipboard
  ExpoClipboard: { setStringAsync: async () => true },
  // expo-task-manager
  ExpoTaskManager: { notifyTaskFinishedAsync: nothing },
  // expo-notifications
  ExpoNotificationsEmitter: { getLastNotificationResponse: () => null, clearLastNotificationResponse: nothing },
  ExpoNotificationsHandlerModule: { handleNotificationAsync: nothing },
  ExpoNotificationPermissionsModule: { getPermissionsAsync: granted, requestPermissionsAsync: granted },
  ExpoNotificationChannelManager: { setNotificationChannelAsync: nothing },
  ExpoNotificationPresenter: { dismissAllNotificationsAsync: nothing },
  ExpoNotificationScheduler: { scheduleNotificationAsync: nothing },
  ExpoPushTokenManager: {
    getDevicePushTokenAsync: async () => 'token-of-this-phone',
    unregisterForNotificationsAsync: nothing,
  },
  ExpoBadgeModule: { getBadgeCountAsync: async () => 0, setBadgeCountAsync: async () => true },
  ExpoBackgroundNotificationTasksModule: { registerTaskAsync: nothing },
  NotificationsServerRegistrationModule: { getRegistrationInfoAsync: nothing, setRegistrationInfoAsync: nothing },
  // expo-camera
  ExpoCamera: { getCameraPermissionsAsync: cameraAnswer, requestCameraPermissionsAsync: cameraAnswer },
  // expo-audio
  ExpoAudio: { AudioPlayer: class {}, AudioRecorder: class {}, AudioPlaylist: class {}, AudioStream: class {} },
  // expo-font, expo-asset
  ExpoFontLoader: { loadAsync: nothing, getLoadedFonts: () => [] },
  ExpoAsset: { downloadAsync: async (url: string) => `file:///cache/${url.split('/').pop()}` },
};

/** Packages want them to be there; the app uses nothing of them. */
const unused = [
  'ExpoNotificationCategoriesModule',
  'ExpoNotificationChannelGroupManager',
  'ExpoTopicSubscriptionModule',
  'ExpoSystemUI',
  'ExpoKeepAwake',
].map((name): [string, object] => [name, {}]);

/** Every native module can tell of events. */
export const expoModules: Record<string, object> = Object.fromEntries(
  [...Object.entries(natives), ...unused].map(([name, module]) => [
    name,
    Object.assign(new globalThis.expo.NativeModule(), { removeListeners: nothing }, module),
  ]),
);
