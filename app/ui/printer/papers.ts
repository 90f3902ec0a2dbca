import { JsonUtil } from '@/core/json';
import { keyStore } from '@/core/session';

/** The roll of a receipt printer. */
export interface Paper {
  id: number;
  text: string;
  isReceipt: boolean;
  /** In the printer's dots. */
  width: number;
  height?: number;
  w?: number;
  h?: number;
}

export const papers: readonly Paper[] = [
  { id: 1, text: 'Mẫu 58mm', isReceipt: true, width: 384 },
  { id: 2, text: 'Mẫu 80mm', isReceipt: true, width: 576 },
];

/** The one chosen in the device's settings. */
export const chosenPaper = () => JsonUtil.parseJsonString(keyStore.get('@printer_receipt')) as Paper | null;

export const choosePaper = (paper: Paper) => keyStore.set({ '@printer_receipt': JSON.stringify(paper) });
