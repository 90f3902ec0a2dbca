import { flushSync } from 'react-dom';

const rest = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Lists draw their rows in several goes; after so long without a new one all are there. */
const QUIET = 300;

/** The stretches in which the page could answer nothing, while some work and all that follows from it went on. */
async function blocksOf(work: () => void): Promise<number[]> {
  const { port1, port2 } = new MessageChannel();
  const blocks: number[] = [];
  let last = performance.now();
  port1.onmessage = () => {
    const now = performance.now();
    if (now - last > 2) blocks.push(now - last);
    last = now;
    port2.postMessage('');
  };
  port2.postMessage('');

  let changed = 0;
  const observer = new MutationObserver(() => (changed = performance.now()));
  observer.observe(document.body, { childList: true, characterData: true, subtree: true });
  flushSync(work);
  document.body.getBoundingClientRect();
  changed = performance.now();
  while (performance.now() - changed < QUIET) await rest(25);
  observer.disconnect();
  port1.close();
  return blocks;
}

/** All the time that some work and what follows from it take. */
export const wholeOf = async (work: () => void) => (await blocksOf(work)).reduce((sum, block) => sum + block, 0);
/** How long a touch may have to wait meanwhile. */
export const longestOf = async (work: () => void) => Math.max(...(await blocksOf(work)));

const write = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set;

/** Types into the first input of the page. */
export async function typeSlowly(text: string): Promise<number> {
  const input = document.querySelector('input');
  if (!input) throw new Error('There is nothing to type into');
  return longestOf(() => {
    write?.call(input, text);
    input.dispatchEvent(new Event('input', { bubbles: true }));
  });
}
