'use dom';

import type { DOMProps } from 'expo/dom';
import { getDocument, type PDFPageProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';
import * as worker from 'pdfjs-dist/legacy/build/pdf.worker.mjs';
import { useEffect, useRef, useState } from 'react';
import { Sheet } from './Sheet';

interface PdfPagesProps {
  /** The document as Base64 text. */
  data: string;
  onLink: (link: string) => Promise<void>;
  onUnreadable: (reason: string) => Promise<void>;
  dom?: DOMProps;
}

// In this thread: one of its own would have to load its program from somewhere.
Object.assign(globalThis, { pdfjsWorker: worker });

async function pagesOf(data: string): Promise<PDFPageProxy[]> {
  const bytes = Uint8Array.from(atob(data), (character) => character.charCodeAt(0));
  const file = await getDocument({ data: bytes }).promise;
  return Promise.all(Array.from({ length: file.numPages }, (_, index) => file.getPage(index + 1)));
}

/** The pages of a document below each other. On phones this runs as a page of its own in a web view. */
export default function PdfPages({ data, onLink, onUnreadable }: PdfPagesProps) {
  const list = useRef<HTMLDivElement>(null);
  const [width, setWidth] = useState(0);
  const [pages, setPages] = useState<PDFPageProxy[]>([]);

  useEffect(() => {
    const observer = new ResizeObserver(() => setWidth(list.current?.clientWidth ?? 0));
    if (list.current) observer.observe(list.current);
    return () => observer.disconnect();
  }, []);

  useEffect(() => {
    let isShown = true;
    pagesOf(data).then(
      (found) => {
        if (isShown) setPages(found);
      },
      (error: Error) => {
        if (isShown) void onUnreadable(error.message);
      },
    );
    return () => {
      isShown = false;
    };
  }, [data, onUnreadable]);

  return (
    <div ref={list} style={{ height: '100%', overflowY: 'auto', background: '#8e8e93' }}>
      {width > 0 && pages.map((page) => <Sheet key={page.pageNumber} page={page} width={width} onLink={onLink} />)}
    </div>
  );
}
