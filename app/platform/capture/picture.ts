import type { captureRef } from 'react-native-view-shot';

export async function pictureOf(view: Parameters<typeof captureRef>[0]): Promise<string> {
  const { captureRef: take } = await import('react-native-view-shot');
  return take(view, { format: 'jpg', quality: 0.5, result: 'base64' });
}
