import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import {
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker';
import { Platform } from 'react-native';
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
    if (!picture) return undefined;
    const image = await ImageManipulator.manipulate(picture.uri).resize(fitted(picture)).renderAsync();
    const { base64 } = await image.saveAsync({ format: SaveFormat.JPEG, compress: QUALITY, base64: true });
    return base64;
  },
};
