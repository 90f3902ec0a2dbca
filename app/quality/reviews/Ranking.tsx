/*
 * Puts the company's figures and its reviews on two pages that can be turned by the tab bar or in
 * the pager. The page shown is state here, and the header button is set again at each turn, so
 * both have to go through turn.
 */
import { useState } from 'react';
import { strings } from '@/core/texts';
import { events } from '@/data/events';
import { RatingPage } from '@/reports';
import { KWBContainer } from '@/ui';
import { useKeyboardTop } from '@/ui/overlay';
import { HeaderButton, useScreen, type ScreenProps } from '@/ui/screen';
import { Pager, TabBar } from '@/ui/tabs';
import { metrics } from '@/ui/theme';
import { ReviewTab } from './ReviewTab';

/**
 * The position of the reviews in pages below; moving a page means changing this too.
 */
const REVIEWS = 1;

/**
 * The button holds no data; it sends an event for whoever listens.
 */
const reload = () => (
  <HeaderButton name="reload" label={strings('action_reload')} onPress={() => events.emit('REFRESH_RANKING')} />
);

/** What passengers think of the company: its figures, and their reviews. */
export default function Ranking({ navigation, route }: ScreenProps) {
  // first is declared only on the next statement, so setOptions must not run during this call,
  // only after it.
  const { getParam, setParams } = useScreen<'Ranking'>({ navigation, route, setOptions: () => showButton(first) });
  // Any index other than 1 opens the figures.
  const first = getParam<number>('index', 0) === REVIEWS ? REVIEWS : 0;
  const [shown, setShown] = useState(first);
  // The tab bar makes room while the keyboard is up.
  const isTyping = useKeyboardTop() !== undefined;

  /** The reviews are read anew by pulling them down. */
  function showButton(tab: number) {
    setParams({ headerRight: tab === REVIEWS ? undefined : reload });
  }
  const turn = (tab: number) => {
    setShown(tab);
    showButton(tab);
  };
  const pages = [
    { key: 'OverviewIsRating', title: strings('screen_overview_is_rating'), content: <RatingPage /> },
    { key: 'Review', title: strings('screen_review'), content: <ReviewTab navigation={navigation} /> },
  ];
  return (
    <KWBContainer keyboardVerticalOffset={metrics.keyboardVerticalOffset}>
      {!isTyping && <TabBar titles={pages.map(({ title }) => title)} shown={shown} onTurn={turn} />}
      <Pager pages={pages} shown={shown} onTurn={turn} />
    </KWBContainer>
  );
}
