import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { onCompanyCleared } from '@/core/session';
import { ServiceCode } from '@/core/settings';
import { KWBControl } from '@/data/control';
import { events } from '@/data/events';
import { boardFilter, TripStore } from '@/data/stores';
import type { TripClassifier } from '@/domain/trips';
import { readDayAgain, showDay, useTabDay } from '@/trip/day';
import { KWBActionSheet, KWBContainer, KWBPeriodPicker, type ActionSheetHandle } from '@/ui';
import { isCovered } from '@/ui/overlay';
import { ImagePopup, showPicture, type ImagePopupHandle } from '@/ui/popups';
import { useReturn, useScreen, type ScreenProps } from '@/ui/screen';
import { useColors } from '@/ui/theme';
import { useStable } from '@/ui/useStable';
import { BoardList } from './board/BoardList';
import { chooseField, chooseFilter } from './board/chooseFilter';
import { FilterBar } from './board/FilterBar';
import { createBoard, ofCompany } from './board/model';
import { boardPresses, track } from './board/presses';
import { SummaryBar } from './board/SummaryBar';
import type { PickedField } from './fields';

async function chooseDay() {
  track('click_button_timer');
  const { fromDate, toDate } = TripStore;
  const timer = { fromDate, toDate };
  const chosen = await KWBControl.askWith<'OperatorTimer'>(ServiceCode.APP_CONFIG_TIMER, { timer });
  if (chosen?.fromDate) showDay(chosen.fromDate);
}

function openStatistic() {
  track('click_button_statistic');
  KWBControl.navigateWith(ServiceCode.APP_CONFIG_STATISTIC);
}

/** The day board: every departure of the company on one date. */
export default observer(function Operator({ navigation, route }: ScreenProps) {
  useScreen<'Operator'>({ navigation, route });
  const [board] = useState(() => createBoard(boardFilter.read(), ofCompany));
  const sheet = useRef<ActionSheetHandle>(null);
  const picture = useRef<ImagePopupHandle>(null);
  const { grey0 } = useColors();
  const color = useStable(() => grey0);
  const [presses] = useState(() => boardPresses({ sheet, color }));
  useTabDay(route.name);
  useReturn(readDayAgain);
  useEffect(() => {
    async function look() {
      await TripStore.fetchGroupRoute();
      // Another tab may be open by now, or a trip.
      if (navigation.isFocused() && !isCovered()) showPicture('OperatorV2', picture.current);
    }
    void look();
    const ends = [
      events.on('SYNC_TEMPLATE', () => void look()),
      onCompanyCleared(() => board.setClassifier(boardFilter.read())),
    ];
    return () => ends.forEach((end) => end());
  }, [navigation, board]);

  const keep = (classifier: TripClassifier) => {
    boardFilter.save(classifier);
    board.setClassifier(classifier);
  };
  const filter = (field?: PickedField) => void (field ? chooseField(board, field) : chooseFilter(board, keep));
  const { fromDate, toDate } = TripStore;
  return (
    <KWBContainer>
      <KWBPeriodPicker
        value={{ fromDate, toDate, classifier: board.classifier }}
        onTimer={() => void chooseDay()}
        onClassifier={() => filter()}
      />
      <SummaryBar board={board} onStatistic={openStatistic} />
      <FilterBar board={board} onFilter={filter} />
      <BoardList board={board} presses={presses} />
      <KWBActionSheet ref={sheet} />
      <ImagePopup ref={picture} options={{ cancelable: false }} />
    </KWBContainer>
  );
});
