import { recordAsked } from '../asked';
import type { Links } from './types';

export type { Links } from './types';

const inNewTab: ReadonlySet<string> = new Set(['http:', 'https:']);
/** Handed to another program; the page stays. */
const toPrograms: ReadonlySet<string> = new Set(['tel:', 'sms:', 'mailto:']);

/** Any other scheme is refused: a "javascript:" address would run inside this app. */
function openInBrowser(url: string): boolean {
  if (!URL.canParse(url)) return false;
  const { protocol } = new URL(url);
  if (toPrograms.has(protocol)) {
    window.location.assign(url);
    return true;
  }
  if (!inNewTab.has(protocol)) return false;
  const tab = window.open(url, '_blank');
  if (tab) tab.opener = null;
  return tab !== null;
}

export const links: Links = {
  async open(url) {
    recordAsked('links', url);
    return openInBrowser(url);
  },
  async openSettings() {
    recordAsked('settings', '');
  },
  initial: async () => (typeof window === 'undefined' ? undefined : window.location.href),
  subscribe: () => () => undefined,
};
