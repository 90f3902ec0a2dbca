import type { RefObject } from 'react';
import { Platform, type View } from 'react-native';
import type { CaptureOptions } from './types';

const heightOf = (view: View) =>
  new Promise<number>((resolve) => view.measure((_x, _y, width, height) => resolve(height / width)));

const QUALITY = 0.5;

/**
 * What a view shows, as the Base64 text of a JPEG picture. Android scales it while it is taken. iPhones would cut it off
 * instead: theirs is as dense as the screen, three times what a printer needs, and is scaled afterwards.
 */
export async function capture(
  view: RefObject<View | null>,
  { width, isWebPage }: CaptureOptions = {},
): Promise<string> {
  if (!view.current) throw new Error('There is nothing to capture');
  const { captureRef } = await import('react-native-view-shot');
  // The usual way leaves tall views blank, this one leaves web pages blank.
  const options = { format: 'jpg', quality: QUALITY, result: 'base64', useRenderInContext: !isWebPage } as const;
  if (width === undefined) return captureRef(view, options);
  if (Platform.OS === 'android') {
    return captureRef(view, { ...options, width, height: Math.round(width * (await heightOf(view.current))) });
  }
  const { scaled } = await import('../scaled');
  const taken = await captureRef(view, { ...options, quality: 1, result: 'data-uri' });
  return (await scaled(taken, { width, compress: QUALITY })) ?? '';
}
