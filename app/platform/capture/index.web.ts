import type { RefObject } from 'react';
import type { View } from 'react-native';
import { pictureOf } from './picture';

/** The page inside a frame is a document of its own; only one of this app's own address can be drawn. */
function drawable(view: View | null): Element | null {
  const element = view as unknown as Element | null;
  return element?.querySelector('iframe')?.contentDocument?.documentElement ?? element;
}

/** What a view shows, as the Base64 text of a JPEG picture. */
export const capture = (view: RefObject<View | null>) => pictureOf(drawable(view.current));
