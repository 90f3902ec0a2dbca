import type { ExpoConfig } from 'expo/config';

const { UPDATE_URL = '', UPDATE_CERTIFICATE = '', GOOGLE_SERVICES_FILE, GOOGLE_MAPS_KEY } = process.env;

const BLUE = '#0061C5';
const LOCATION = 'Cho phép $(PRODUCT_NAME) dùng vị trí để tìm máy in ở gần và hiện bạn trên bản đồ cùng xe.';
/** One text for whatever uses it: the system asks once. */
const CAMERA = 'Cho phép $(PRODUCT_NAME) dùng máy ảnh để quét mã vé và chụp ảnh gửi cùng thông báo.';
const MARK = './app/assets/launcher/mark.png';

/** An unsigned bundle, or one from an open line, could come from anyone: without address and certificate there are none. */
const updates: ExpoConfig['updates'] =
  UPDATE_URL.startsWith('https://') && UPDATE_CERTIFICATE
    ? {
        url: UPDATE_URL,
        codeSigningCertificate: UPDATE_CERTIFICATE,
        codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
        // The app itself looks for a newer bundle when it starts.
        checkAutomatically: 'ON_ERROR_RECOVERY',
      }
    : { enabled: false };

const config: ExpoConfig = {
  name: 'ToLvAn',
  slug: 'operator-back-office',
  version: '1.0.0',
  runtimeVersion: { policy: 'appVersion' },
  updates,
  icon: './app/assets/launcher/icon.png',
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  ios: {
    bundleIdentifier: 'app.tolvan.manager',
    buildNumber: '1',
    supportsTablet: true,
    // A tablet that shows several apps at once ignores a locked orientation.
    requireFullScreen: true,
    // The store asks about it: there is only what needs no papers, the encryption of connections and of what the phone keeps.
    config: { usesNonExemptEncryption: false },
    infoPlist: {
      // The system's own buttons and questions follow it.
      CFBundleDevelopmentRegion: 'vi',
      NSLocalNetworkUsageDescription: 'Cho phép $(PRODUCT_NAME) kết nối máy in trong mạng để in vé.',
    },
  },
  android: {
    package: 'app.tolvan.manager',
    versionCode: 1,
    adaptiveIcon: { foregroundImage: MARK, monochromeImage: MARK, backgroundColor: BLUE },
    // Printing asks for it, and Android refuses for good what is not named here.
    permissions: ['android.permission.BLUETOOTH_ADVERTISE'],
    // Packages name them, and the store asks what for: the app shows no advertisements and draws over no other app.
    blockedPermissions: ['com.google.android.gms.permission.AD_ID', 'android.permission.SYSTEM_ALERT_WINDOW'],
    googleServicesFile: GOOGLE_SERVICES_FILE || undefined,
  },
  web: { bundler: 'metro', output: 'single', name: 'ToLvAn' },
  plugins: [
    // iOS ends apps of this year's Xcode that leave their window to the app itself.
    ['expo-build-properties', { ios: { enableSceneSupport: true } }],
    [
      'expo-camera',
      {
        cameraPermission: CAMERA,
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    [
      'expo-image-picker',
      {
        cameraPermission: CAMERA,
        photosPermission: 'Cho phép $(PRODUCT_NAME) lấy ảnh bạn chọn để gửi cùng thông báo.',
        microphonePermission: false,
      },
    ],
    // It only plays, and only while somebody looks on.
    ['expo-audio', { microphonePermission: false, recordAudioAndroid: false, enableBackgroundPlayback: false }],
    ['expo-local-authentication', { faceIDPermission: 'Cho phép $(PRODUCT_NAME) dùng Face ID để đăng nhập nhanh.' }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: LOCATION,
        // Never asked for; the library names them all the same, and the store wants a reason for each.
        locationAlwaysPermission: LOCATION,
        locationAlwaysAndWhenInUsePermission: LOCATION,
        motionUsagePermission: 'Cho phép $(PRODUCT_NAME) dùng cảm biến chuyển động để xác định vị trí chính xác hơn.',
      },
    ],
    // Android ends an app that opens a map without any key; a wrong one leaves it empty.
    ['react-native-maps', { androidGoogleMapsApiKey: GOOGLE_MAPS_KEY || 'none' }],
    [
      'react-native-ble-manager',
      { bluetoothAlwaysPermission: 'Cho phép $(PRODUCT_NAME) dùng Bluetooth để kết nối máy in vé.' },
    ],
    [
      'expo-tracking-transparency',
      {
        userTrackingPermission:
          'Cho phép $(PRODUCT_NAME) ghi nhận cách bạn dùng ứng dụng để cải thiện ứng dụng và gửi thông báo phù hợp.',
      },
    ],
    // Keeps what only this device can read out of Android's backups.
    'expo-secure-store',
    [
      'expo-notifications',
      { enableBackgroundRemoteNotifications: true, icon: './app/assets/launcher/notice.png', color: BLUE },
    ],
    // Android has no such setting; there the app turns itself.
    ['expo-screen-orientation', { initialOrientation: 'PORTRAIT_UP' }],
    ['expo-splash-screen', { image: MARK, imageWidth: 200, backgroundColor: BLUE }],
  ],
};

export default config;
