'use dom';

import type { DOMProps } from 'expo/dom';
import { getDocument, type PDFPageProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';
import * as worker from 'pdfjs-dist/legacy/build/pdf.worker.mjs';
import { useEffect, useRef, useState } from 'react';
import { Sheet } from './Sheet';
import type { PagePicture } from './types';

interface PdfPagesProps {
  /** The document as Base64 text. */
  data: string;
  onLink: (link: string) => Promise<void>;
  onUnreadable: (reason: string) => Promise<void>;
  onPages: (count: number) => Promise<void>;
  /** The page whose picture is wanted; a new object for each picture. */
  wanted?: PagePicture;
  onPicture: (picture: string) => Promise<void>;
  dom?: DOMProps;
}

// In this thread: one of its own would have to load its program from somewhere.
Object.assign(globalThis, { pdfjsWorker: worker });

async function pagesOf(data: string): Promise<PDFPageProxy[]> {
  const bytes = Uint8Array.from(atob(data), (character) => character.charCodeAt(0));
  const file = await getDocument({ data: bytes }).promise;
  return Promise.all(Array.from({ length: file.numPages }, (_, index) => file.getPage(index + 1)));
}

/** Drawn straight into the size that is asked for: nothing has to be on the screen for it. */
async function pictureOf(page: PDFPageProxy, { width, scale }: PagePicture): Promise<string> {
  const { width: natural } = page.getViewport({ scale: 1 });
  const viewport = page.getViewport({ scale: (width * scale) / natural, offsetX: (width - width * scale) / 2 });
  const canvas = Object.assign(document.createElement('canvas'), { width, height: Math.round(viewport.height) });
  await page.render({ canvas, viewport }).promise;
  return canvas.toDataURL('image/jpeg', 0.5).replace(/^.*,/, '');
}

/** The pages of a document below each other. On phones this runs as a page of its own in a web view. */
export default function PdfPages(props: PdfPagesProps) {
  const { data, onLink, onUnreadable, onPages, wanted, onPicture } = props;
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

  useEffect(() => {
    if (pages.length > 0) void onPages(pages.length);
  }, [pages, onPages]);

  useEffect(() => {
    if (!wanted) return;
    const page = pages[wanted.page - 1];
    const drawing = page ? pictureOf(page, wanted) : Promise.resolve('');
    void drawing.catch(() => '').then(onPicture);
  }, [wanted, pages, onPicture]);

  return (
    <div ref={list} style={{ height: '100%', overflowY: 'auto', background: '#8e8e93' }}>
      {width > 0 && pages.map((page) => <Sheet key={page.pageNumber} page={page} width={width} onLink={onLink} />)}
    </div>
  );
}
