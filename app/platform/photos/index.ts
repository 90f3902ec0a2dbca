import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import { Platform } from 'react-native';
import { scaled } from '../scaled';
import { fitted, QUALITY } from './fit';
import type { Photos } from './types';

export type { Photos, PhotoSource } from './types';

export const photos: Photos = {
  async ask(source) {
    // Android's own gallery hands over what the user chooses, and nothing else.
    if (source === 'gallery' && Platform.OS === 'android') return 'granted';
    const request = source === 'camera' ? requestCameraPermissionsAsync : requestMediaLibraryPermissionsAsync;
    const { granted, canAskAgain } = await request();
    if (granted) return 'granted';
    return canAskAgain ? 'denied' : 'blocked';
  },
  async take(source) {
    const launch = source === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
    const { assets } = await launch({ mediaTypes: 'images' });
    const [picture] = assets ?? [];
    return picture && scaled(picture.uri, { ...fitted(picture), compress: QUALITY });
  },
};
