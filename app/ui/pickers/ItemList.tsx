import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { memo, useEffect, useMemo, useRef, useState, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View, type RefreshControlProps } from 'react-native';
import { listSearch } from '@/core/text';
import { strings } from '@/core/texts';
import { useAfterFrame } from '../afterFrame';
import { KWBIcon, KWBImage, KWBText, KWBTouchableOpacity, whenDragged } from '../basics';
import { KWBSearchBox } from '../inputs';
import { Separator } from '../sheets';
import { appStyles, LOCKED } from '../theme';
import { useStable } from '../useStable';

export type Field<Item> = keyof Item & string;

/** Which fields of the owner's records the list reads. */
export interface ItemMap<Item> {
  /** Tells records apart; without it there are no marks. */
  value?: Field<Item>;
  text?: Field<Item>;
  subtext?: Field<Item>;
  /** Records that have the same text here stand together under a heading; an empty text has none. */
  section?: Field<Item>;
}

export interface ItemListProps<Item extends object> {
  source: readonly Item[];
  map?: ItemMap<Item>;
  picked: readonly Item[];
  /** The most records that can be picked. */
  most?: number;
  onPress: (item: Item) => void;
  searching?: boolean;
  placeholder?: string;
  onTyping?: (keyword: string) => void;
  renderText?: (item: Item) => ReactNode;
  renderSubtext?: (item: Item) => ReactNode;
  renderSection?: (item: Item) => ReactNode;
  /** At the right edge of a row, where records have no marks. */
  renderEnd?: (item: Item) => ReactNode;
  renderFooter?: ReactElement;
  /** Stands below the others as long as there are any; the search does not test it. */
  last?: Item;
  /** Where the records can be read again by pulling the list down. */
  refreshControl?: ReactElement<RefreshControlProps>;
}

const MOST_LETTERS = 128;

/** The text of a field; none for a field that is missing or holds something else. */
export const textIn = <Item extends object>(item: Item, field: Field<Item> | undefined) => {
  const text = field && item[field];
  return typeof text === 'string' ? text : '';
};

const keyOf = (item: object, index: number) => String(('id' in item && item.id) || index);

/** A searchable list of records with the picked ones marked: inside a sheet or on a screen of its own. */
export function ItemList<Item extends object>(props: ItemListProps<Item>) {
  const { searching = true, placeholder, onTyping, ...list } = props;
  const [keyword, setKeyword] = useState('');
  // The letter typed is drawn at once; the list follows.
  const wanted = useAfterFrame(keyword);
  return (
    <View style={styles.list}>
      {searching && (
        <KWBSearchBox
          value={keyword}
          placeholder={placeholder || strings('input_search')}
          maxLength={MOST_LETTERS}
          style={styles.search}
          onChangeText={(typed) => {
            onTyping?.(typed);
            setKeyword(typed);
          }}
        />
      )}
      <FoundItems {...list} wanted={wanted} />
    </View>
  );
}

interface FoundItemsProps<Item extends object> extends Omit<
  ItemListProps<Item>,
  'searching' | 'placeholder' | 'onTyping'
> {
  wanted: string;
}

/** How far beyond the visible rows others are drawn, for when the list is scrolled. */
const DRAWN_BEYOND = 250;

function PlainItems<Item extends object>(props: FoundItemsProps<Item>) {
  const { source, map = {}, picked, most, onPress, wanted, renderFooter, last, refreshControl } = props;
  const isFull = most !== undefined && picked.length >= most;
  const { value, text, subtext, section } = map;
  const list = useRef<FlashListRef<Item>>(null);

  const search = useMemo(
    () => listSearch(source, text && ((item) => textIn(item, text)), subtext && ((item) => textIn(item, subtext))),
    [source, text, subtext],
  );
  const found = useMemo(() => {
    const records = search(wanted);
    return last && records.length > 0 ? [...records, last] : records;
  }, [search, wanted, last]);
  const marked = useMemo(() => new Set(value && picked.map((item) => item[value])), [picked, value]);
  useEffect(() => {
    if (wanted) list.current?.scrollToOffset({ offset: 0, animated: true });
  }, [wanted]);

  // Whether a heading stands above a record depends on the one before it.
  const drawn = useMemo(() => ({ marked, isFull, around: section && found }), [marked, isFull, section, found]);

  const press = useStable(onPress);
  const drawText = useStable((item: Item) => props.renderText?.(item) ?? textIn(item, text));
  const drawSubtext = useStable((item: Item) => props.renderSubtext?.(item) ?? textIn(item, subtext));
  const drawEnd = useStable((item: Item) => props.renderEnd?.(item));
  const opensSection = (item: Item, before: Item | undefined) =>
    textIn(item, section) !== (before ? textIn(before, section) : '');
  return (
    <FlashList
      ref={list}
      data={found}
      extraData={drawn}
      drawDistance={DRAWN_BEYOND}
      keyExtractor={keyOf}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={whenDragged}
      showsVerticalScrollIndicator={false}
      maintainVisibleContentPosition={{ disabled: true }}
      refreshControl={refreshControl}
      ItemSeparatorComponent={Separator}
      ListFooterComponent={wanted && found.length === 0 ? undefined : renderFooter}
      ListEmptyComponent={wanted ? NothingFound : undefined}
      renderItem={({ item, index }) => (
        <>
          {section && opensSection(item, found[index - 1]) && props.renderSection?.(item)}
          <Row
            item={item}
            mark={value && (marked.has(item[value]) ? 'on' : 'off')}
            isClosed={isFull && !(value && marked.has(item[value]))}
            drawText={drawText}
            drawSubtext={drawSubtext}
            drawEnd={drawEnd}
            onPress={press}
          />
        </>
      )}
    />
  );
}

/** Rests while a letter is only drawn in the search. */
const FoundItems = memo(PlainItems) as typeof PlainItems;

interface RowProps<Item> {
  item: Item;
  mark?: 'on' | 'off';
  /** There is no room for it any more. */
  isClosed?: boolean;
  drawText: (item: Item) => ReactNode;
  drawSubtext: (item: Item) => ReactNode;
  drawEnd: (item: Item) => ReactNode;
  onPress: (item: Item) => void;
}

function PlainRow<Item extends object>(props: RowProps<Item>) {
  const { item, mark, isClosed = false, drawText, drawSubtext, drawEnd, onPress } = props;
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      aria-selected={mark === 'on'}
      disabled={isClosed}
      style={[appStyles.item, appStyles.pack, styles.row, isClosed && styles.closed]}
      onPress={() => onPress(item)}
    >
      <View style={styles.texts}>
        <Line content={drawText(item)} role="text" />
        <Line content={drawSubtext(item)} role="subtext" />
      </View>
      {mark === 'on' && <KWBIcon name="checkmark-circle" size={20} define="link" />}
      {mark === 'off' && <View style={styles.room} />}
      {drawEnd(item)}
    </KWBTouchableOpacity>
  );
}

const Row = memo(PlainRow) as typeof PlainRow;

function Line({ content, role }: { content: ReactNode; role: 'text' | 'subtext' }) {
  if (typeof content !== 'string') return content;
  if (!content) return null;
  return (
    <KWBText define={role} style={appStyles[role]}>
      {content}
    </KWBText>
  );
}

export const NothingFound = () => (
  <View style={styles.empty}>
    <KWBImage source="ic_empty_information" style={{ width: 150, height: 120 }} />
    <KWBText as="subtext" style={{ textAlign: 'center' }}>
      {strings('text_empty_information')}
    </KWBText>
  </View>
);

const styles = StyleSheet.create({
  list: { flex: 1 },
  search: { marginHorizontal: 15, marginBottom: 10 },
  row: { minHeight: 54 },
  closed: { opacity: LOCKED },
  texts: { flex: 1, marginRight: 15 },
  room: { width: 20 },
  empty: { alignItems: 'center', padding: 15, gap: 5 },
});
