import { useEffect, useRef, useState } from 'react';
import { RootNavigation } from '@/core/navigation';
import { readKeyword } from '@/core/text';
import { strings } from '@/core/texts';
import { SequenceStore } from '@/data/stores';
import { KWBContainer, KWBSearchBar, KWBText, KWBTouchableOpacity, type InputHandle } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { SearchTip } from '@/ui/search';

const FOCUS_DELAY = 600;
const MOST_LETTERS = 128;

/** A code that was searched for is not shown again. */
function lastKeyword(): string {
  const { keyword } = SequenceStore.query;
  return keyword && keyword.kind !== 'code' ? keyword.text : '';
}

/** Narrows the online bookings to a phone number, a code or a name; the list shows what is found. */
export default function OnlineSearch({ navigation, route }: ScreenProps) {
  useScreen<'OnlineSearch'>({ navigation, route });
  const [keyword, setKeyword] = useState(lastKeyword);
  const input = useRef<InputHandle>(null);
  useEffect(() => {
    // The keyboard would disturb the screen while it slides in.
    const timer = setTimeout(() => input.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, []);
  const search = () => {
    SequenceStore.setSequence({ keyword: readKeyword(keyword) });
    RootNavigation.goBack();
  };
  return (
    <KWBContainer>
      <KWBSearchBar
        ref={input}
        value={keyword}
        placeholder={strings('input_search_phone_name')}
        maxLength={MOST_LETTERS}
        returnKeyType="search"
        onChangeText={setKeyword}
        onSubmitEditing={search}
        onNavigation={RootNavigation.goBack}
        renderAction={
          <KWBTouchableOpacity accessibilityRole="button" hitSlop={10} style={{ paddingRight: 15 }} onPress={search}>
            <KWBText as="positive" allowFontScaling={false}>
              {strings('button_search')}
            </KWBText>
          </KWBTouchableOpacity>
        }
      />
      <SearchTip text={strings('text_tip_search_online')} />
    </KWBContainer>
  );
}
