import { useEffect } from 'react';

interface Place {
  left: number;
  top: number;
}

/** Lists draw their rows some frames after they are back. */
const PATIENCE = 60;

/**
 * A covered screen is taken out of the page, and a long list would start again at its top when it comes back. Whatever
 * was scrolled returns to its place instead.
 */
export function useScrollPlaces() {
  useEffect(() => {
    const places = new WeakMap<Element, Place>();
    const away = new WeakSet<Element>();

    function restore(box: Element, { left, top }: Place, patience = PATIENCE) {
      box.scrollLeft = left;
      box.scrollTop = top;
      const isBack = Math.abs(box.scrollTop - top) <= 1 && Math.abs(box.scrollLeft - left) <= 1;
      if (isBack || patience === 0) {
        away.delete(box);
        // A list that heard of its place before it had its size again has drawn the rows of the top.
        requestAnimationFrame(() => box.dispatchEvent(new Event('scroll')));
      } else requestAnimationFrame(() => restore(box, { left, top }, patience - 1));
    }
    const sizes = new ResizeObserver((entries) => {
      for (const { target } of entries) {
        const place = places.get(target);
        if (target.clientHeight === 0) away.add(target);
        else if (place && away.has(target)) restore(target, place);
      }
    });
    function note({ target }: Event) {
      if (!(target instanceof HTMLElement) || away.has(target) || target.clientHeight === 0) return;
      if (!places.has(target)) sizes.observe(target);
      places.set(target, { left: target.scrollLeft, top: target.scrollTop });
    }
    document.addEventListener('scroll', note, true);
    return () => {
      document.removeEventListener('scroll', note, true);
      sizes.disconnect();
    };
  }, []);
}
