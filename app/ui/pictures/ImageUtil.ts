import type { Drawing } from './drawing';
import { loading, pictures } from './registry';

export type PictureSource = Drawing | { uri: string };

const isWebAddress = (uri: string) => uri.startsWith('http');

/** The name that a web address gives its file: a server can point at a picture of the app this way. */
const fileName = (uri: string) => {
  const file = uri.slice(uri.lastIndexOf('/') + 1);
  return file.includes('.') ? file.slice(0, file.lastIndexOf('.')) : '';
};

export const ImageUtil = {
  images: pictures,

  /** A picture of the app by its name, or the address from which to load one. */
  getImage(uri?: string): PictureSource {
    if (uri && isWebAddress(uri)) return pictures.get(fileName(uri)) ?? { uri };
    if (uri?.includes('base64')) return { uri };
    return pictures.get(uri ?? '') ?? loading;
  },
};

export const isDrawing = (source: PictureSource): source is Drawing => 'layers' in source;
