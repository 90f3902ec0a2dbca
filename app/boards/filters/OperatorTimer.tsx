/*
 * Lets the user pick one day and hands it back as a range without an end. A press on a day changes
 * only the local draft, which the apply button then sends; the header button skips the draft and
 * answers at once with the current date.
 */
import { useState } from 'react';
import { DateUtil } from '@/core/dates';
import { answer, RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { busDates } from '@/data/stores';
import type { DateRange } from '@/domain/dates';
import { ButtonFooter, KWBContainer, MonthList } from '@/ui';
import { HeaderAction, renderHeaderBackImage, useScreen, type ScreenProps } from '@/ui/screen';

const track = trackerOf('screen_operator_timer');

const single = (fromDate: string): DateRange => ({ fromDate, toDate: '' });

/**
 * Without a start date there is nothing to answer, so the screen just goes back. The press is
 * tracked in both cases.
 */
function finish(timer: DateRange) {
  track('click_button_done');
  if (timer.fromDate) answer<'OperatorTimer'>(timer);
  else RootNavigation.goBack();
}

function chooseToday() {
  track('click_button_today');
  finish(single(DateUtil.getCurrent()));
}

/** The one day that the boards show. */
export default function OperatorTimer({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'OperatorTimer'>({
    navigation,
    route,
    setOptions: () =>
      navigation.setOptions({
        headerLeft: renderHeaderBackImage,
        headerRight: ({ tintColor }: { tintColor?: string }) => (
          <HeaderAction title={strings('button_today')} tintColor={tintColor} onPress={chooseToday} />
        ),
      }),
  });
  // Passed as an initializer, busDates is called once, so the days on offer stay the same while
  // the screen is open.
  const [window] = useState(busDates);
  // A range that is passed in keeps its end date until a press on a day replaces both.
  const [timer, setTimer] = useState<DateRange>({ ...single(''), ...defaultParam.timer });
  return (
    <KWBContainer>
      <MonthList
        range={timer}
        window={window}
        onPick={(day) => {
          track('click_date');
          setTimer(single(day));
        }}
      />
      <ButtonFooter primary={{ title: strings('button_apply'), onPress: () => finish(timer) }} />
    </KWBContainer>
  );
}
