import { Platform } from 'react-native';

/**
 * When lists and forms close the keyboard. A browser takes every scroll for a drag, also the one that follows from what
 * is typed: the field would lose the focus at its first letter.
 */
export const whenDragged = Platform.OS === 'web' ? 'none' : 'on-drag';
