import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { createRoot, type Root } from 'react-dom/client';

/** The app's own form, and the bare minimum: the same fields, each on its own. */
export type Shown = 'app' | 'bare';

interface FormPage {
  page: ReactNode;
  /** The field to type a passenger's name into: the last of this title. */
  name: string;
}

function timed(work: () => void): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

const write = Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set;

export function formBench(pages: Record<Shown, FormPage>) {
  let open: { root: Root; holder: HTMLElement } | undefined;
  return {
    /** Draws one of the two in place of what is there. */
    show(shown: Shown): number {
      open?.root.unmount();
      open?.holder.remove();
      const holder = document.body.appendChild(document.createElement('div'));
      holder.style.cssText = 'position: absolute; inset: 0; display: flex';
      const root = createRoot(holder);
      open = { root, holder };
      return timed(() => flushSync(() => root.render(pages[shown].page)));
    },
    /** Types letters into the passenger's name; the mean of one. */
    type(shown: Shown): number {
      const named = open?.holder.querySelectorAll<HTMLInputElement>(`input[aria-label="${pages[shown].name}"]`);
      const input = named?.item(named.length - 1);
      if (!input) throw new Error('There is no name to type');
      const letters = 'Nguyễn Thị Hồng Nhung';
      const whole = timed(() => {
        for (let count = 1; count <= letters.length; count += 1) {
          write?.call(input, letters.slice(0, count));
          input.dispatchEvent(new Event('input', { bubbles: true }));
        }
      });
      return whole / letters.length;
    },
  };
}

export type FormBench = ReturnType<typeof formBench>;
