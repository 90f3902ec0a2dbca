/*
 * On phones it reports no mouse and leaves the row alone.
 */
import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** Phones are touched. */
export const hasMouse = (): boolean => false;

export const useWheel = (_row: RefObject<ScrollView | null>) => undefined;
