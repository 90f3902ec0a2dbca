import { decode, encode } from 'jpeg-js';
import { Platform } from 'react-native';

/** A receipt on the screen, in points, and how many of the screen's own dots lie on one. */
export const shown = { width: 358, height: 400 };
const DENSITY = 3;

interface Size {
  width: number;
  height: number;
}

/** The upper half is black. */
function drawn({ width, height }: Size): string {
  const data = Buffer.alloc(width * height * 4, 255).fill(0, 0, width * 4 * Math.floor(height / 2));
  return encode({ width, height, data }, 80).data.toString('base64');
}

/** Follows ViewShot.java and RNViewShot.mm of react-native-view-shot. */
export const RNViewShot = {
  async captureRef(_view: number, { width, height, result }: Partial<Size> & { result: string }) {
    if (Platform.OS === 'ios' && width) throw new Error('The view is cut off, not scaled');
    const picture = drawn({ width: width ?? shown.width * DENSITY, height: height ?? shown.height * DENSITY });
    return result === 'data-uri' ? `data:image/jpeg;base64,${picture}` : picture;
  },
};

/** Follows ImageManipulatorModule.kt and .swift of expo-image-manipulator. */
export const ExpoImageManipulator = {
  Context: class {},
  Image: class {},
  manipulate(uri: string) {
    if (!/^(data|file):/.test(uri)) throw new Error(`Could not load the image: ${uri.slice(0, 20)}`);
    let size: Size = decode(Buffer.from(uri.replace(/^.*,/, ''), 'base64'));
    const context = {
      resize({ width = size.width, height = (size.height * width) / size.width }: Partial<Size>) {
        size = { width: Math.round(width), height: Math.round(height) };
        return context;
      },
      renderAsync: async () => ({
        saveAsync: async ({ base64 }: { base64?: boolean }) => ({ ...size, ...(base64 && { base64: drawn(size) }) }),
      }),
    };
    return context;
  },
};

/** Follows ImageLoaderModule.kt and RCTImageLoader.mm of react-native. */
export const ImageLoader = {
  getSize: async () => (Platform.OS === 'ios' ? [320, 240] : { width: 320, height: 240 }),
  prefetchImage: async () => true,
};
