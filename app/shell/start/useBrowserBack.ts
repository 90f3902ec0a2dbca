import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';

/** Phones have a back key of their own, which the navigation container follows. */
export const useBrowserBack = (_navigation: NavigationContainerRef<ParamListBase>) => undefined;
