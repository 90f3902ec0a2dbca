import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { RootNavigation } from '@/core/navigation';
import { onCompanyCleared } from '@/core/session';
import { busDates, TripStore } from '@/data/stores';
import { statusesOfBoard, type TripClassifier } from '@/domain/trips';
import { readDayAgain, showDay, useTripDay } from '@/trip/day';
import { DayStepper, KWBActionSheet, KWBContainer, type ActionSheetHandle } from '@/ui';
import { renderHeaderBackImage, useScreen, type ScreenProps } from '@/ui/screen';
import { useColors } from '@/ui/theme';
import { useStable } from '@/ui/useStable';
import { BoardList } from './board/BoardList';
import { chooseField, chooseFilter } from './board/chooseFilter';
import { FilterBar } from './board/FilterBar';
import { createBoard, ofRoute } from './board/model';
import { boardPresses } from './board/presses';

const whole: TripClassifier = { statuses: statusesOfBoard, categories: [0, 1] };

/** The trips of one route, day by day. */
export default observer(function TripV2Picker({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'TripV2Picker'>({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ headerLeft: renderHeaderBackImage }),
  });
  const { baseId = '', rounding = false } = defaultParam;
  const [board] = useState(() => createBoard(whole, ofRoute(baseId)));
  const sheet = useRef<ActionSheetHandle>(null);
  const { grey0 } = useColors();
  const color = useStable(() => grey0);
  // The unit that asked takes this board's place by itself.
  const [presses] = useState(() =>
    boardPresses({ sheet, color, onPicked: () => RootNavigation.callback('onAnswered', true) }),
  );
  useTripDay();
  useEffect(() => {
    // The way back is a day later at the earliest.
    if (rounding) showDay(DateUtil.add(TripStore.fromDate, 1, 'days'));
    else readDayAgain();
  }, [rounding]);
  useEffect(() => onCompanyCleared(() => board.setClassifier(whole)), [board]);
  return (
    <KWBContainer>
      <View style={styles.day}>
        <DayStepper date={TripStore.fromDate} window={busDates()} onStep={showDay} />
      </View>
      <FilterBar
        board={board}
        hidesRoutes
        onFilter={(field) => void (field ? chooseField(board, field) : chooseFilter(board, board.setClassifier))}
      />
      <BoardList board={board} presses={presses} />
      <KWBActionSheet ref={sheet} />
    </KWBContainer>
  );
});

const styles = StyleSheet.create({ day: { flexDirection: 'row', paddingTop: 5 } });
