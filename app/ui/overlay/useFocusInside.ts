import { useRef } from 'react';
import type { View } from 'react-native';

/** On phones the system keeps its reader of the screen in a layer that says it is modal. */
export const useFocusInside = (_isModal: boolean) => useRef<View>(null);
