import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

interface Wanted {
  width: number;
  /** Follows the width where it is left out. */
  height?: number;
  /** How much of the quality stays, from 0 to 1. */
  compress: number;
}

/** A picture of the phone in another size, as the Base64 text of a JPEG. The system does it, and quickly. */
export async function scaled(uri: string, { compress, ...size }: Wanted): Promise<string | undefined> {
  const image = await ImageManipulator.manipulate(uri).resize(size).renderAsync();
  return (await image.saveAsync({ format: SaveFormat.JPEG, compress, base64: true })).base64;
}
