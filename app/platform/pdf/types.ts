import type { ReactElement, Ref } from 'react';
import type { PageFailure, PageRequest } from '../webview/types';

/** A page as a picture: how wide it is, and how much of that width the page takes. */
export interface PagePicture {
  page: number;
  width: number;
  scale: number;
}

export interface PdfHandle {
  /** A page, counted from 1, as the Base64 text of a JPEG picture; "" when there is none. */
  picture(asked: PagePicture): Promise<string>;
}

export interface PdfViewProps {
  ref?: Ref<PdfHandle>;
  /** Where the document is, or the document itself as Base64 text. */
  source: PageRequest | { data: string };
  /** The document can be read; it has so many pages. */
  onPages?: (count: number) => void;
  /** A link of the document was pressed. Its text need not be an address. */
  onLink?: (link: string) => void;
  /** Stands in place of a document that cannot be had or read. */
  renderFailure?: (failure: PageFailure, retry: () => void) => ReactElement;
}
