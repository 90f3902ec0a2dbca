import { fitted, QUALITY } from './fit';
import type { Photos, PhotoSource } from './types';

export type { Photos, PhotoSource } from './types';

/** A file field, which a phone's browser fills from its camera or gallery. */
const choose = (source: PhotoSource) =>
  new Promise<File | undefined>((resolve) => {
    const field = document.createElement('input');
    field.type = 'file';
    field.accept = 'image/*';
    if (source === 'camera') field.capture = 'environment';
    field.onchange = () => resolve(field.files?.[0]);
    field.oncancel = () => resolve(undefined);
    field.click();
  });

async function toJpeg(file: File): Promise<string | undefined> {
  const picture = await createImageBitmap(file).catch(() => undefined);
  if (!picture) return undefined;
  const canvas = Object.assign(document.createElement('canvas'), fitted(picture));
  const context = canvas.getContext('2d');
  if (!context) return undefined;
  // What is clear in other kinds of pictures would be black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', QUALITY).split(',')[1];
}

export const photos: Photos = {
  ask: async () => 'granted',
  async take(source) {
    const file = await choose(source);
    return file && toJpeg(file);
  },
};
