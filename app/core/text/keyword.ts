import { phoneDigits } from './phone';

export interface Keyword {
  kind: 'phone' | 'code' | 'name';
  /** As it is searched for. */
  text: string;
}

const PHONE = /^[\d\s+.]*\d[\d\s+.]*$/;

/** What somebody who looks for a booking has typed; nothing when it is blank. Phone numbers come with blanks and points. */
export function readKeyword(typed: string): Keyword | undefined {
  const text = typed.trim();
  if (!text) return undefined;
  if (PHONE.test(text)) {
    return { kind: 'phone', text: text.startsWith('+') ? phoneDigits(text) : text.replace(/[\s.]/g, '') };
  }
  return { kind: /\d/.test(text) && !/\s/.test(text) ? 'code' : 'name', text };
}
