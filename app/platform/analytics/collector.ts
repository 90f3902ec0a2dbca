import type { Analytics } from './types';

const DELAY = 3000;

/** Gathers events and request times and posts them to the configured address; what cannot be sent is dropped. */
function collectorAt(address: string): Analytics {
  let userId = '';
  let waiting: Record<string, unknown>[] = [];

  function post() {
    const body = JSON.stringify({ entries: waiting });
    waiting = [];
    fetch(address, { method: 'POST', headers: { 'Content-Type': 'application/json' }, body }).catch(() => undefined);
  }

  function add(entry: Record<string, unknown>) {
    if (!address) return;
    if (!waiting.length) setTimeout(post, DELAY);
    waiting.push({ ...entry, userId, at: Date.now() });
  }

  return {
    logEvent: (name, params = {}) => add({ event: name, params }),
    setUserId(id) {
      userId = id;
    },
    startMetric(url, method, attributes) {
      const start = performance.now();
      return {
        stop: (status, contentType) =>
          add({
            request: url,
            method,
            status,
            contentType,
            duration: Math.round(performance.now() - start),
            attributes,
          }),
      };
    },
  };
}

export const analytics = collectorAt(process.env.EXPO_PUBLIC_ANALYTICS_URL ?? '');
