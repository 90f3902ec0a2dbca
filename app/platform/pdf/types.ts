import type { ReactElement } from 'react';
import type { PageFailure, PageRequest } from '../webview/types';

export interface PdfViewProps {
  source: PageRequest;
  /** A link of the document was pressed. Its text need not be an address. */
  onLink?: (link: string) => void;
  /** Stands in place of a document that cannot be had or read. */
  renderFailure?: (failure: PageFailure, retry: () => void) => ReactElement;
}
