import type { PrinterPage } from '../types';
import { dotsOf } from './dots';
import { labelLanguage } from './label';
import type { Language } from './language';
import { receiptLanguage } from './receipt';

/** Every other brand prints receipts. */
const labelPrinters: ReadonlySet<string> = new Set(['Xprinter (Label)', 'ResPos (Label)']);

const languageOf = (brand: string): Language => (labelPrinters.has(brand) ? labelLanguage : receiptLanguage);

/** A page as the bytes that a printer of the brand is sent, and the question whether it is there. */
export function spoken(brand: string, page: PrinterPage) {
  const { commands, question } = languageOf(brand);
  return { bytes: commands(dotsOf(page.uri, page.width, page.height), page), question };
}
