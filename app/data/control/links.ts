import { KWBHandler } from '@/core/system';
import { navigateWith } from './navigateWith';

/** A text that names a web address, or else a service code with its parameters and an event, joined by "~". */
export function openLink(link: string) {
  if (!link) return;
  if (link.startsWith('http')) {
    void KWBHandler.openUrl(link);
    return;
  }
  const [code = '', defaultParam, injection] = link.split('~');
  navigateWith(code, defaultParam, injection);
}
