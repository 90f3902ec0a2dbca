import { useRef, useState } from 'react';
import { type Connection, printer } from '@/platform/printer';
import { Toast } from '@/core/dialogs';
import { KWBNative } from '@/core/runtime';
import { strings, type TextKey } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { pageOn } from '@/domain/printouts';
import { KWBButton, KWBPrinter, type SheetHandle } from '@/ui';
import { chosenPaper, targetOf, useBurst, type Paper, type PrintOutcome, type PrinterDevice } from '@/ui/printer';
import { PaperChoice } from './PaperChoice';

export interface PrintJob {
  /** Under which name the screen counts its usage. */
  source?: string;
  /** How many pages there are now; one unless told otherwise. */
  countPages?: () => number;
  /** A page as the Base64 text of a JPEG picture, best as wide as the paper has dots. */
  takePage: (paper: Paper, page: number) => Promise<string>;
  /** False while there is nothing to print yet. */
  isReady?: boolean;
  /** All pages are with the printer. */
  onPrinted?: (sheet: SheetHandle) => void;
}

const failed = (text: TextKey): PrintOutcome => ({ text, isDone: false });

const sizeOf = (picture: string) =>
  new Promise<[number, number]>((resolve) => KWBNative.getSize(picture, (...size) => resolve(size)));

/** What all print screens share: the paper, the printer, and the run from picture to printer. */
export function usePrinting({ source, countPages = () => 1, takePage, isReady = true, onPrinted }: PrintJob) {
  const sheet = useRef<SheetHandle>(null);
  const [paper, setPaper] = useState(() => chosenPaper() ?? undefined);
  const isRunning = useRef(false);
  const burst = useBurst();

  async function run(chosen: PrinterDevice, on: Paper): Promise<PrintOutcome> {
    for (let page = 1; page <= countPages(); page += 1) {
      const picture = await takePage(on, page).catch(() => '');
      const size = await sizeOf(picture);
      if (size[0] === 0) return failed('error_capture_print');
      if (!(await printer.print(targetOf(chosen), pageOn(on, picture, size)))) return failed('error_print');
    }
    if (sheet.current) onPrinted?.(sheet.current);
    return { text: 'text_sent_to_printer', isDone: true };
  }

  /** One run at a time. After one that failed the next press counts, however soon it comes. */
  async function print(chosen: PrinterDevice): Promise<PrintOutcome | undefined> {
    if (!burst.isFirst() || isRunning.current || !paper) return undefined;
    isRunning.current = true;
    const outcome = await run(chosen, paper).finally(() => (isRunning.current = false));
    if (!outcome.isDone) burst.end();
    return outcome;
  }

  function open() {
    if (!paper) {
      Toast.show(strings('error_empty_printer'));
      return;
    }
    // A second press wants another print, however soon.
    burst.end();
    sheet.current?.show();
  }
  function choosePaper(chosen: Paper) {
    if (source) trackerOf(source)('click_item_receipt_or_label', chosen.id);
    setPaper(chosen);
  }

  return {
    paper,
    paperChoice: <PaperChoice paper={paper} onChosen={choosePaper} />,
    printButton: <KWBButton title={strings('button_print')} disabled={!isReady} onPress={open} />,
    chooser: (
      <KWBPrinter
        ref={sheet}
        title={strings('text_select_printer')}
        onPrinted={(connection: Connection, manufacturer, device) => print({ connection, manufacturer, device })}
      />
    ),
  };
}
