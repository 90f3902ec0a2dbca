import type { RefObject } from 'react';
import type { View } from 'react-native';
import type { CaptureOptions } from './types';

/** The page inside a frame is a document of its own; only one of this app's own address can be drawn. */
function drawable(view: View | null): HTMLElement | null {
  const element = view as unknown as HTMLElement | null;
  return element?.querySelector('iframe')?.contentDocument?.documentElement ?? element;
}

/** What a view shows, as the Base64 text of a JPEG picture. Its letters are drawn in the size that is wanted. */
export async function capture(view: RefObject<View | null>, { width }: CaptureOptions = {}): Promise<string> {
  const element = drawable(view.current);
  if (!element) throw new Error('There is nothing to capture');
  const { default: draw } = await import('html2canvas');
  const shown = element.getBoundingClientRect().width;
  const scale = width === undefined ? window.devicePixelRatio : width / shown;
  const drawn = await draw(element, { useCORS: true, scale, logging: false });
  return drawn.toDataURL('image/jpeg', 0.5).replace(/^.*,/, '');
}
