import type { PDFPageProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';
import { useEffect, useMemo, useRef, useState } from 'react';

interface Link {
  target: string;
  left: number;
  top: number;
  width: number;
  height: number;
}

interface Annotation {
  subtype: string;
  rect: [number, number, number, number];
  url?: string;
  /** The link's text as it stands in the file, also when it is no address. */
  unsafeUrl?: string;
}

/** True while the element is on the screen or one screen away from it. */
function useNear(element: React.RefObject<HTMLElement | null>) {
  const [isNear, setNear] = useState(false);
  useEffect(() => {
    const observer = new IntersectionObserver(([entry]) => setNear(entry?.isIntersecting ?? false), {
      rootMargin: '100%',
    });
    if (element.current) observer.observe(element.current);
    return () => observer.disconnect();
  }, [element]);
  return isNear;
}

/** One page, drawn as sharp as the screen is. Far from the screen it keeps its place and no picture. */
export function Sheet({ page, width, onLink }: { page: PDFPageProxy; width: number; onLink: (link: string) => void }) {
  const sheet = useRef<HTMLDivElement>(null);
  const canvas = useRef<HTMLCanvasElement>(null);
  const isNear = useNear(sheet);
  const [links, setLinks] = useState<Link[]>([]);
  const viewport = useMemo(
    () => page.getViewport({ scale: width / page.getViewport({ scale: 1 }).width }),
    [page, width],
  );

  useEffect(() => {
    let isShown = true;
    void page.getAnnotations().then((annotations: Annotation[]) => {
      if (!isShown) return;
      const found = annotations.flatMap(({ subtype, rect, url, unsafeUrl }) => {
        const target = unsafeUrl ?? url;
        if (subtype !== 'Link' || !target) return [];
        const [x1 = 0, y1 = 0, x2 = 0, y2 = 0] = viewport.convertToViewportRectangle(rect);
        const [left, top] = [Math.min(x1, x2), Math.min(y1, y2)];
        return [{ target, left, top, width: Math.abs(x2 - x1), height: Math.abs(y2 - y1) }];
      });
      setLinks(found);
    });
    return () => {
      isShown = false;
    };
  }, [page, viewport]);

  useEffect(() => {
    const picture = canvas.current;
    if (!picture || !isNear) return undefined;
    const sharp = viewport.clone({ scale: viewport.scale * window.devicePixelRatio });
    picture.width = sharp.width;
    picture.height = sharp.height;
    const drawing = page.render({ canvas: picture, viewport: sharp });
    drawing.promise.catch(() => undefined);
    return () => {
      drawing.cancel();
      picture.width = 0;
    };
  }, [page, viewport, isNear]);

  return (
    <div
      ref={sheet}
      style={{ position: 'relative', width, height: viewport.height, marginBottom: 8, background: 'white' }}
    >
      <canvas ref={canvas} style={{ width, height: viewport.height }} />
      {links.map(({ target, ...place }) => (
        <button
          key={`${target} ${place.left} ${place.top}`}
          aria-label={target}
          style={{ position: 'absolute', border: 0, background: 'none', cursor: 'pointer', ...place }}
          onClick={() => onLink(target)}
        />
      ))}
    </div>
  );
}
