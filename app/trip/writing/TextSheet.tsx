import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { fill, strings } from '@/core/texts';
import { KWBInputPicker, type SheetHandle } from '@/ui';

/** A text that several people write: a note, a code. */
export interface SharedText {
  title: string;
  text: string;
  /** It is short: one line is enough. */
  isCode?: boolean;
  /**
   * Writes what was typed if `seen` still stands there. Otherwise it writes nothing, and resolves to what somebody else
   * has written.
   */
  save: (typed: string, seen: string) => Promise<string | undefined>;
}

export interface TextSheetHandle {
  edit(shared: SharedText): void;
}

/** Writes on such a text. What a colleague has written meanwhile is shown, what was typed stays, and the next press counts. */
export function TextSheet({ ref }: { ref: Ref<TextSheetHandle> }) {
  const sheet = useRef<SheetHandle>(null);
  const [shared, setShared] = useState<SharedText & { isChanged?: boolean }>();
  const [typed, setTyped] = useState('');
  useImperativeHandle(ref, () => ({
    edit(asked) {
      setShared(asked);
      setTyped(asked.text);
      sheet.current?.show();
    },
  }));

  async function done() {
    // A text that was only read undoes nothing.
    if (!shared || typed === shared.text) return;
    const text = await shared.save(typed, shared.text);
    if (text === undefined) return;
    setShared({ ...shared, text, isChanged: true });
    sheet.current?.show();
  }

  return (
    <KWBInputPicker
      ref={sheet}
      isLong={!shared?.isCode}
      title={shared?.title}
      hint={shared?.isChanged ? fill(strings('text_written_meanwhile'), shared.text || '-') : undefined}
      value={typed}
      onPicked={setTyped}
      onDone={() => void done()}
    />
  );
}
