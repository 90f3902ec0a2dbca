import { record, text } from '@/core/packed';

const method = record(':', { name: [1, text], detail: [2, text] });
/** Counted by the bars of the whole text: who took the money, or the transaction that brought it. */
const receipt = record('|', { name: [3, text] });

/** How a ticket was paid, as histories name it. */
export function paymentLabel(packed: string): string {
  const { name, detail } = method.read(packed);
  return [name || detail, receipt.read(packed).name].filter(Boolean).join(' - ');
}
