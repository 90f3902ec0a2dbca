import { useEffect, useRef, useState, type ReactNode } from 'react';
import { listSearch } from '@/core/text';
import { strings } from '@/core/texts';
import { ButtonFooter, KWBContainer } from '../basics';
import { HeaderAction } from '../screen/HeaderAction';
import { renderHeaderBackImage } from '../screen/HeaderBackImage';
import type { Navigation } from '../screen/useScreen';
import { useStable } from '../useStable';
import { ItemList, textIn, type Field } from './ItemList';
import { togglePick } from './togglePick';

/** What the two buttons below a choice say. */
export interface PickerButtons {
  clear: string;
  apply: string;
}

interface PickerScreenProps<Item extends object> {
  navigation: Navigation;
  source: readonly Item[];
  /** The field that is shown and searched. */
  text: Field<Item>;
  placeholder: string;
  /** Draws the text, where it is not all alike. */
  renderText?: (item: Item) => ReactNode;
  /** What is chosen when the screen opens. */
  chosen: readonly Item[];
  /** A tap on a row is the choice. */
  isSingle?: boolean;
  /** Stands below all others and is not searched: "not assigned". */
  last?: Item;
  /** Offers to choose all rows that the search has left. */
  canChooseAll?: boolean;
  buttons?: (chosen: readonly Item[]) => PickerButtons;
  /** An empty list takes the filter away. */
  onDone: (chosen: readonly Item[]) => void;
}

const usualButtons = (): PickerButtons => ({ clear: strings('button_cancel_filter'), apply: strings('button_apply') });

/** A searchable list that fills a screen, for one record or several. The records have an `id`. */
export function PickerScreen<Item extends { id: unknown }>(props: PickerScreenProps<Item>) {
  const { navigation, source, text, placeholder, isSingle = false, last, canChooseAll = false, onDone } = props;
  const [chosen, setChosen] = useState(props.chosen);
  const keyword = useRef('');
  const chooseAll = useStable(() => setChosen(listSearch(source, (item) => textIn(item, text))(keyword.current)));
  useEffect(() => {
    navigation.setOptions({
      headerLeft: renderHeaderBackImage,
      headerRight: canChooseAll
        ? ({ tintColor }: { tintColor?: string }) => (
            <HeaderAction title={strings('action_select_all')} tintColor={tintColor} onPress={chooseAll} />
          )
        : undefined,
    });
  }, [navigation, canChooseAll, chooseAll]);

  const { clear, apply } = (props.buttons ?? usualButtons)(chosen);
  return (
    <KWBContainer style={{ paddingTop: 10 }}>
      <ItemList
        source={source}
        map={{ value: 'id', text }}
        placeholder={placeholder}
        picked={chosen}
        last={last}
        renderText={props.renderText}
        onTyping={(typed) => {
          keyword.current = typed;
        }}
        onPress={(item) => (isSingle ? onDone([item]) : setChosen(togglePick(chosen, item, 'id')))}
      />
      {!isSingle && chosen.length > 0 && (
        <ButtonFooter
          secondary={{ title: clear, onPress: () => onDone([]) }}
          primary={{ title: apply, onPress: () => onDone(chosen) }}
        />
      )}
    </KWBContainer>
  );
}
