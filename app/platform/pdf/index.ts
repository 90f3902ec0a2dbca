import { later } from '../later';

export type { PdfViewProps } from './types';

/** The reader is large; it is loaded with the first document. */
export const PdfView = later(() => import('./PdfView'));
