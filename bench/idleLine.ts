import type { Page, Request } from 'playwright-core';

const PAUSE = 500;

/** Resolves once no request is under way for a while; the streams of live news never end. */
export function idleLine(page: Page) {
  const open = new Set<Request>();
  let changed = Date.now();
  const note = (change: (request: Request) => void) => (request: Request) => {
    change(request);
    changed = Date.now();
  };
  page.on(
    'request',
    note((request) => request.resourceType() !== 'eventsource' && open.add(request)),
  );
  for (const end of ['requestfinished', 'requestfailed'] as const)
    page.on(
      end as 'request',
      note((request) => open.delete(request)),
    );
  return async () => {
    while (open.size > 0 || Date.now() - changed < PAUSE) await page.waitForTimeout(PAUSE / 5);
  };
}
