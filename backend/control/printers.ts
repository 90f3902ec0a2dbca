/*
 * Lets a caller see the simulated printers and what they printed, and cause printer trouble. The
 * handlers read and change the state held by the shared printers object, so a setting stays until
 * another request changes it or the printers themselves do.
 */
import { text } from '../http/fields';
import type { Switches } from './switches';

export const printerSwitches: Switches = {
  'GET printers': {
    does: 'The printers that can be reached: Bluetooth (0) and network (1) ones for browsers, and a real one on the network.',
    run: ({ printers }) => printers.list(),
  },
  'GET papers': {
    does: 'What was printed, the last one last. Each names its picture, rebuilt from the bytes that the printer got; "papers.html" shows them all.',
    // A byte of a row holds eight dots, so a first row of 48 bytes gives a width of 384; a paper
    // without rows has width 0. Picture numbers start at 1, while the list starts at 0.
    run: ({ printers }) =>
      printers.state.papers.map(({ printer, language, rows }, index) => ({
        printer,
        language,
        width: (rows[0]?.length ?? 0) * 8,
        height: rows.length,
        picture: `/control/papers/${index + 1}.png`,
      })),
  },
  'POST printers': {
    does: 'Printer trouble: "bluetooth" is "ready", "off", or refused as "denied" or for good as "blocked"; "empty" hides the paired devices; "break" cuts every link; "fail" breaks off the next page.',
    example: { bluetooth: 'off', empty: false, break: false, fail: false },
    run: ({ printers }, asked) => {
      const { state } = printers;
      // A field that is left out keeps its present setting. The flags count as set only for a real
      // true, so the text "true" switches them off.
      if (asked.bluetooth !== undefined) state.readiness = text(asked.bluetooth);
      if (asked.empty !== undefined) state.isEmpty = asked.empty === true;
      if (asked.fail !== undefined) state.failsNext = asked.fail === true;
      if (asked.break === true) printers.breakLinks();
      return { done: true };
    },
  },
};
