import { later } from '../screen';
import type { ZoomAreaProps } from './ZoomArea';

/** What moves a canvas under the fingers is large, and only this needs it. */
export const ZoomArea = later<ZoomAreaProps>(() => import('./ZoomArea'));

export type { ZoomHandle } from './ZoomArea';
