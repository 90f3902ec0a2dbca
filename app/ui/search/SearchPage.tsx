import { FlashList } from '@shopify/flash-list';
import { useDeferredValue, useEffect, useRef, useState, type ReactElement, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { Reply } from '@/core/http';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { KWBContainer, KWBText, KWBTouchableOpacity, whenDragged } from '../basics';
import { KWBSearchBar, type InputHandle } from '../inputs';
import { LoadedList, Placeholders, useLoad } from '../load';
import { Separator } from '../sheets';
import { metrics } from '../theme';
import { useStable } from '../useStable';
import { SearchTip } from './SearchTip';

/** The keyboard would disturb the screen while it slides in. */
const FOCUS_DELAY = 600;
const PAUSE = 600;
const MOST_LETTERS = 128;

interface SearchPageProps<Item> {
  /** Searched for at once. */
  keyword?: string;
  placeholder: string;
  /** What can be searched for. */
  tip: string;
  read: (keyword: string) => Promise<Reply<readonly Item[]>>;
  onKeyword?: (keyword: string) => void;
  /** For the usage statistics. */
  track?: (action: string) => void;
  /** Items are cards of their own: no line stands between them. */
  isOfCards?: boolean;
  /** A button inside the field, after the text. */
  renderPredicate?: ReactNode;
  renderHead?: (count: number) => ReactElement;
  renderItem: (item: Item) => ReactElement;
  /** Several items may share it. */
  keyOf: (item: Item) => string;
  /** Holds the place of an item that is being looked for. */
  skeleton: ReactElement;
}

type ResultsProps<Item> = Pick<
  SearchPageProps<Item>,
  'read' | 'isOfCards' | 'renderHead' | 'renderItem' | 'keyOf' | 'skeleton'
> & {
  keyword: string;
};

function Results<Item>(props: ResultsProps<Item>) {
  const { keyword, read, skeleton, isOfCards, renderHead, renderItem, keyOf } = props;
  const found = useLoad(keyword, () => read(keyword));
  return (
    <LoadedList loaded={found} placeholder={skeleton}>
      {(list) => (
        <FlashList
          {...list}
          keyboardDismissMode={whenDragged}
          keyboardShouldPersistTaps="handled"
          keyExtractor={(item, index) => `${keyOf(item)}-${index}`}
          ListHeaderComponent={renderHead?.(list.data.length)}
          renderItem={({ item }) => renderItem(item)}
          ItemSeparatorComponent={isOfCards ? undefined : Separator}
        />
      )}
    </LoadedList>
  );
}

/** A page that looks for something while the user types. The newest keyword counts. */
export function SearchPage<Item>(props: SearchPageProps<Item>) {
  const { keyword: first = '', placeholder, tip, onKeyword, track, renderPredicate, ...results } = props;
  const [typed, setTyped] = useState(first);
  /** What is looked for; another turn looks for the same again. */
  const [asked, setAsked] = useState({ keyword: first, turn: 0 });
  const input = useRef<InputHandle>(null);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);

  const start = useStable(() => {
    const timer = first ? undefined : setTimeout(() => input.current?.focus(), FOCUS_DELAY);
    return () => {
      clearTimeout(timer);
      clearTimeout(pause.current);
    };
  });
  useEffect(() => start(), [start]);

  const ask = (keyword: string) => {
    clearTimeout(pause.current);
    setAsked(({ turn }) => ({ keyword, turn: turn + 1 }));
  };
  const type = (text: string) => {
    setTyped(text);
    onKeyword?.(text);
    clearTimeout(pause.current);
    pause.current = setTimeout(() => ask(text), PAUSE);
  };
  const search = () => {
    ask(typed);
    track?.('click_button_search');
  };
  // The letter shows at once, what it does to the page a moment later.
  const keyword = useDeferredValue(typed);
  const isKeyword = keyword.trim() !== '';
  return (
    <KWBContainer>
      <KWBSearchBar
        ref={input}
        value={typed}
        placeholder={placeholder}
        maxLength={MOST_LETTERS}
        returnKeyType="search"
        onFocus={() => track?.('focus_input_search')}
        onChangeText={type}
        onSubmitEditing={search}
        onNavigation={() => {
          RootNavigation.goBack();
          track?.('click_button_exit');
        }}
        renderPredicate={renderPredicate}
        renderAction={
          <KWBTouchableOpacity accessibilityRole="button" hitSlop={10} style={styles.action} onPress={search}>
            <KWBText as="positive" allowFontScaling={false}>
              {strings('button_search')}
            </KWBText>
          </KWBTouchableOpacity>
        }
      />
      {!isKeyword && <SearchTip text={tip} />}
      {isKeyword && keyword !== asked.keyword && <Placeholders>{results.skeleton}</Placeholders>}
      {isKeyword && keyword === asked.keyword && <Results key={asked.turn} keyword={asked.keyword} {...results} />}
    </KWBContainer>
  );
}

const styles = StyleSheet.create({ action: { paddingRight: metrics.isNarrow ? 10 : 15 } });
