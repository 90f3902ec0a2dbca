import type { RefObject } from 'react';
import { Platform, type View } from 'react-native';
import type { CaptureOptions } from './types';

const heightOf = (view: View) =>
  new Promise<number>((resolve) => view.measure((_x, _y, width, height) => resolve(height / width)));

/**
 * What a view shows, as the Base64 text of a JPEG picture. Android scales it from the screen's density; iPhones would
 * cut it off instead, so there it keeps that density.
 */
export async function capture(
  view: RefObject<View | null>,
  { width, isWebPage }: CaptureOptions = {},
): Promise<string> {
  if (!view.current) throw new Error('There is nothing to capture');
  const { captureRef } = await import('react-native-view-shot');
  const isScaled = width !== undefined && Platform.OS === 'android';
  return captureRef(view, {
    format: 'jpg',
    quality: 0.5,
    result: 'base64',
    // The usual way leaves tall views blank, this one leaves web pages blank.
    useRenderInContext: !isWebPage,
    ...(isScaled && { width, height: Math.round(width * (await heightOf(view.current))) }),
  });
}
