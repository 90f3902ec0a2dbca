import type { PrinterPage } from '../types';
import type { Dots } from './dots';

/** What a printer is told. */
export interface Language {
  commands(dots: Dots, page: PrinterPage): Uint8Array;
  /** Every printer that speaks the language answers it at once. */
  question: Uint8Array;
}

export function joined(parts: readonly Uint8Array[]): Uint8Array {
  const whole = new Uint8Array(parts.reduce((sum, { length }) => sum + length, 0));
  let end = 0;
  for (const part of parts) {
    whole.set(part, end);
    end += part.length;
  }
  return whole;
}

export const letters = (text: string) => Uint8Array.from(text, (sign) => sign.charCodeAt(0));
