import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Toast } from '@/core/dialogs';
import { isGranted } from '@/core/permissions';
import type { Right } from '@/core/rights';
import { strings, type TextKey } from '@/core/texts';
import { KWBItemPicker, NothingFound, type ItemMap } from '../pickers';
import type { SheetHandle } from '../sheets';

/** Records to choose from. */
export interface ChoiceList<Item> {
  title: TextKey | (() => string);
  /** Read when the list opens. */
  source: () => readonly Item[];
  /** Reads the records when there are none as the list opens. A failure is told there. */
  read?: () => Promise<unknown>;
  /** The field that names a record. */
  text: keyof Item & string;
  subtext?: keyof Item & string;
  /** The name as it is shown, where that is another one. */
  nameOf?: (item: Item) => string;
  /** A list of a few needs no search. */
  isShort?: boolean;
  /** In the search, before anything is typed. */
  placeholder?: TextKey;
  /** The most that may be chosen, where the form holds several. */
  count?: number;
  /** What the ticks are once one of them was set or taken: an entry may stand for all others. */
  settle?: (picked: readonly Item[]) => readonly Item[];
  /** Several are chosen with "done" alone; any other way of closing drops them. */
  isConfirmed?: boolean;
  /** Who may choose; asked at each press. Others read the refusal, and the list stays closed. */
  needs?: { right: Right; refusal: TextKey };
}

/** Lists tell records apart by their ids. */
export interface ListItem {
  id: string | number;
}

/** The name of a record as its list shows it. */
export const nameIn = <Item,>({ nameOf, text }: ChoiceList<Item>, item: Item): string =>
  nameOf ? nameOf(item) : String(item[text]);

interface Shown {
  /** Counts how often the sheet was opened. */
  opening: number;
  list: ChoiceList<ListItem>;
  source: readonly ListItem[];
  picked: readonly ListItem[];
  onPicked: (picked: readonly ListItem[]) => void;
}

export interface ListHandle {
  open<Item extends ListItem>(
    list: ChoiceList<Item>,
    picked: readonly Item[],
    onPicked: (picked: readonly Item[]) => void,
  ): void;
}

/** The one list sheet of a form. */
export function ListSheet({ ref }: { ref: Ref<ListHandle> }) {
  const sheet = useRef<SheetHandle>(null);
  const [shown, setShown] = useState<Shown>();
  const handle: ListHandle = {
    open(list, picked, onPicked) {
      const { needs, read, ...known } = list;
      if (needs && !isGranted(needs.right)) {
        Toast.show(strings(needs.refusal));
        return;
      }
      if (read && list.source().length === 0) {
        void read().then(() => list.source().length > 0 && handle.open(known, picked, onPicked));
        return;
      }
      const opening = (shown?.opening ?? 0) + 1;
      setShown({ opening, list, source: list.source(), picked, onPicked } as unknown as Shown);
      sheet.current?.show();
    },
  };
  useImperativeHandle(ref, () => handle);
  if (!shown) return <KWBItemPicker ref={sheet} />;
  const { list, source, picked, onPicked } = shown;
  const { count = 1, nameOf, isConfirmed } = list;
  const common = {
    ref: sheet,
    subject: shown.opening,
    title: typeof list.title === 'string' ? strings(list.title) : list.title(),
    placeholder: list.placeholder && strings(list.placeholder),
    source,
    searching: !list.isShort,
    map: { value: 'id', text: list.text, subtext: list.subtext } as ItemMap<ListItem>,
    renderText: nameOf,
    renderFooter: source.length === 0 ? <NothingFound /> : undefined,
  };
  if (count <= 1) return <KWBItemPicker {...common} value={picked[0]} onPicked={(item) => onPicked([item])} />;
  return (
    <KWBItemPicker
      {...common}
      count={count}
      value={picked}
      onPicked={(items) => {
        const ticked = list.settle?.(items) ?? items;
        setShown({ ...shown, picked: ticked });
        if (!isConfirmed) onPicked(ticked);
      }}
      onDone={() => isConfirmed && onPicked(picked)}
    />
  );
}
