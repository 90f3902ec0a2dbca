import type { RefObject } from 'react';
import type { View } from 'react-native';

/** What a view shows, as the Base64 text of a JPEG picture. */
export async function capture(view: RefObject<View | null>): Promise<string> {
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format: 'jpg', quality: 0.5, result: 'base64' });
}
