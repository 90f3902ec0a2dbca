import { memo, useImperativeHandle, type ReactNode, type Ref } from 'react';
import { DoneButton, longestSheet, Sheet, useSheet, type SheetHandle, type SheetOptions } from '../sheets';
import { ItemList, type ItemListProps, type ItemMap } from './ItemList';
import { togglePick } from './togglePick';

interface One<Item> {
  count?: 1;
  value?: Item;
  onPicked?: (item: Item) => void;
}

interface Several<Item> {
  /** How many may be picked. */
  count: number;
  value?: readonly Item[];
  onPicked?: (items: Item[]) => void;
}

interface Frame {
  ref?: Ref<SheetHandle>;
  title?: string;
  options?: SheetOptions & { disableCloseButton?: boolean };
  onDone?: () => void;
  /** A sheet that serves several lists tells them apart: it may open with the next one before the last has gone. */
  subject?: string | number;
}

type Choice<Item> = One<Item> | Several<Item>;
type ListProps<Item extends object> = Frame & Partial<Omit<ItemListProps<Item>, 'picked' | 'onPress'>>;

const isSeveral = <Item,>(props: Choice<Item>): props is Several<Item> => (props.count ?? 1) > 1;

function ItemPicker<Item extends object>(props: ListProps<Item> & Choice<Item>) {
  const { ref, title, options, onDone, subject, source = [], map = {} as ItemMap<Item>, ...list } = props;
  const sheet = useSheet();
  useImperativeHandle(ref, () => sheet, [sheet]);

  const picked = isSeveral(props) ? (props.value ?? []) : props.value ? [props.value] : [];
  function press(item: Item) {
    if (!isSeveral(props)) sheet.hide(() => props.onPicked?.(item));
    else if (map.value && props.value) props.onPicked?.(togglePick(props.value, item, map.value, props.count));
  }
  return (
    <Sheet
      sheet={sheet}
      title={title}
      options={options}
      height={longestSheet}
      fillsAboveKeyboard
      hasCloseButton={!options?.disableCloseButton}
      headerRight={isSeveral(props) && onDone ? <DoneButton onPress={() => sheet.hide(onDone)} /> : undefined}
    >
      <ItemList
        key={subject}
        {...list}
        source={source}
        map={map}
        picked={picked}
        most={isSeveral(props) ? props.count : undefined}
        onPress={press}
      />
    </Sheet>
  );
}

/** A searchable list in a sheet, for one record or several. What a record is, its `source` tells. */
export const KWBItemPicker = memo(ItemPicker) as <Item extends object>(
  props: ListProps<Item> & Choice<NoInfer<Item>>,
) => ReactNode;
