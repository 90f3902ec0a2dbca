import type { PropsWithChildren } from 'react';
import { flushSync } from 'react-dom';
import { SafeAreaProvider } from 'react-native-safe-area-context';

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** What surrounds a screen, known from the first drawing on. */
export const Phone = ({ children }: PropsWithChildren) => (
  <SafeAreaProvider initialMetrics={metrics}>{children}</SafeAreaProvider>
);

/** From the event to the finished layout. */
export function timed(work: () => void): number {
  const start = performance.now();
  flushSync(work);
  document.body.getBoundingClientRect();
  return performance.now() - start;
}

/** How many of the elements that a selector names something draws anew. */
export function redrawn(selector: string, work: () => void): number {
  const touched = new Set<Element>();
  const watch = new MutationObserver(() => undefined);
  watch.observe(document.body, { subtree: true, childList: true, attributes: true, characterData: true });
  flushSync(work);
  for (const { target } of watch.takeRecords()) {
    const element = (target instanceof Element ? target : target.parentElement)?.closest(selector);
    if (element) touched.add(element);
  }
  watch.disconnect();
  return touched.size;
}
