import { useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** The open layers that hold the keyboard's focus, the topmost last. */
const layers: HTMLElement[] = [];

const stopsIn = (layer: HTMLElement) =>
  Array.from(
    layer.querySelectorAll<HTMLElement>('a[href], button:enabled, input:enabled, textarea:enabled, [tabindex]'),
  ).filter(({ tabIndex }) => tabIndex >= 0);

/** The Tab key goes round in the topmost layer, never on to what lies below. */
function onKeyDown(event: KeyboardEvent) {
  const layer = layers.at(-1);
  if (event.key !== 'Tab' || !layer) return;
  const stops = stopsIn(layer);
  const [next, end] = event.shiftKey ? [stops.at(-1), stops[0]] : [stops[0], stops.at(-1)];
  const { activeElement, body } = document;
  // Where the element in focus has just gone, the browser goes on from its place.
  const isInside = activeElement === body || layer.contains(activeElement);
  if (isInside && activeElement !== layer && activeElement !== end) return;
  event.preventDefault();
  next?.focus();
}

/** In browsers the focus goes into a modal layer, and back to where it was when the layer has gone. */
export function useFocusInside(isModal: boolean) {
  const view = useRef<View>(null);
  useEffect(() => {
    const layer: unknown = view.current;
    if (!isModal || !(layer instanceof HTMLElement)) return undefined;
    const former = document.activeElement;
    if (!layer.contains(former)) layer.focus({ preventScroll: true });
    if (layers.length === 0) document.addEventListener('keydown', onKeyDown, true);
    layers.push(layer);
    return () => {
      layers.splice(layers.indexOf(layer), 1);
      if (layers.length === 0) document.removeEventListener('keydown', onKeyDown, true);
      const isLost = document.activeElement === document.body || layer.contains(document.activeElement);
      if (isLost && former instanceof HTMLElement) former.focus({ preventScroll: true });
    };
  }, [isModal]);
  return view;
}
