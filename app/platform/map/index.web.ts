import { later } from '../later';
import type { MapViewProps } from './types';

export type { MapHandle, MapViewProps } from './types';

/** Loaded when it is first shown. */
export const MapView = later<MapViewProps>(() => import('./BrowserMap'));
