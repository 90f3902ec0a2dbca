import { lazy } from 'react';

export type { PdfViewProps } from './types';

/** The reader is large; it is loaded with the first document. */
export const PdfView = lazy(() => import('./PdfView'));
