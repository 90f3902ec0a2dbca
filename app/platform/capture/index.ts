import type { RefObject } from 'react';
import type { View } from 'react-native';
import { pictureOf } from './picture';

/** What a view shows, as the Base64 text of a JPEG picture. */
export const capture = (view: RefObject<View | null>) => pictureOf(view);
