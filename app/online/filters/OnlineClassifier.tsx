import { observer } from 'mobx-react-lite';
import { useEffect, useMemo } from 'react';
import { answer } from '@/core/navigation';
import { strings } from '@/core/texts';
import { CompanyStore } from '@/data/stores';
import type { Named } from '@/domain/onlineBookings';
import { departureTimes } from '@/domain/trips';
import { PickerScreen } from '@/ui';
import { useScreen, type ScreenProps } from '@/ui/screen';

const kinds = {
  route: { name: 'text_route', all: 'text_all_route', placeholder: 'input_search_route' },
  trip: { name: 'text_trip', all: 'text_all_trip', placeholder: 'input_search_trip' },
} as const;

const lower = (key: Parameters<typeof strings>[0]) => strings(key).toLowerCase();

/** The timetable may not be there yet, or could not be read when the list was opened. */
function loadWhenEmpty() {
  if (CompanyStore.journeys.length === 0) void CompanyStore.fetchJourney();
}

/** Narrows the online bookings to some routes, or to some times of departure on them. */
export default observer(function OnlineClassifier({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'OnlineClassifier'>({
    navigation,
    route,
    setOptions: () =>
      navigation.setOptions({ title: `${strings('screen_online_classifier')} ${lower(kinds[mode].name)}` }),
  });
  const { mode = 'route', classifier = { routes: [], trips: [] } } = defaultParam;
  const { routes, trips } = classifier;
  useEffect(loadWhenEmpty, []);
  const { journeys } = CompanyStore;
  // Times are offered for the chosen routes only.
  const source: readonly Named[] = useMemo(
    () =>
      mode === 'route' ? journeys : departureTimes(journeys.filter(({ id }) => routes.some((one) => one.id === id))),
    [mode, journeys, routes],
  );
  const { name, all, placeholder } = kinds[mode];

  /** Times stay chosen when their route no longer is; without any filter nothing is left of them. */
  const finish = (chosen: readonly Named[]) => {
    const kept = chosen.map(({ id, name: text }) => ({ id, name: text }));
    if (mode === 'trip') answer<'OnlineClassifier'>({ routes, trips: kept });
    else answer<'OnlineClassifier'>({ routes: kept, trips: kept.length > 0 ? trips : [] });
  };
  return (
    <PickerScreen
      navigation={navigation}
      source={source}
      text="name"
      placeholder={strings(placeholder)}
      chosen={mode === 'route' ? routes : trips}
      canChooseAll
      buttons={(chosen) => {
        const isAll = source.every(({ id }) => chosen.some((one) => one.id === id));
        const count = isAll ? lower(all) : `${chosen.length} ${lower(name)}`;
        return {
          clear: strings(isAll ? 'button_uncheck_all' : 'button_uncheck'),
          apply: `${strings('button_view')} ${count}`,
        };
      }}
      onDone={finish}
    />
  );
});
