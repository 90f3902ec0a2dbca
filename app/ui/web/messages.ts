import { JsonUtil } from '@/core/json';

/** What a page may say to the app, in the order in which it is understood. */
export type PageMessage =
  | { kind: 'leave' }
  | { kind: 'home' }
  | { kind: 'ready' }
  | { kind: 'height'; height: number }
  | { kind: 'link'; link: string };

const leaving = ['BACK', 'ERROR', 'EXIT'];
/** A page may open a screen, but neither send headers of its choice nor have a script run in the next page. */
const forbidden: ReadonlySet<string> = new Set(['headers', 'javascript', 'userscript']);

function harmless(options: string): string {
  const record = JsonUtil.parseJsonString(options);
  if (typeof record !== 'object' || record === null) return '';
  return JSON.stringify(Object.fromEntries(Object.entries(record).filter(([name]) => !forbidden.has(name))));
}

export function readMessage(text: string): PageMessage {
  if (leaving.some((word) => text.includes(word))) return { kind: 'leave' };
  if (text.includes('HOME')) return { kind: 'home' };
  if (text === 'ready') return { kind: 'ready' };
  const height = Number.parseInt(text, 10);
  if (height > 0) return { kind: 'height', height };
  const [code = '', options = '', ...event] = text.split('~');
  return { kind: 'link', link: [code, harmless(options), ...event].join('~') };
}
