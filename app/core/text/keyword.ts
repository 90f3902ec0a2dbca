import { phoneDigits } from './phone';

export interface Keyword {
  kind: 'phone' | 'code' | 'name';
  /** As it is searched for. */
  text: string;
}

/** As address books write them, too. */
const PHONE = /^[\d\s+.()-]*\d[\d\s+.()-]*$/;

/** What somebody who looks for a booking has typed; nothing when it is blank. */
export function readKeyword(typed: string): Keyword | undefined {
  const text = typed.trim();
  if (!text) return undefined;
  if (PHONE.test(text)) {
    return { kind: 'phone', text: text.includes('+') ? phoneDigits(text) : text.replace(/\D/g, '') };
  }
  return { kind: /\d/.test(text) && !/\s/.test(text) ? 'code' : 'name', text };
}
