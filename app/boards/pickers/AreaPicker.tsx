import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { displayArea, SessionStore } from '@/data/stores';
import { RouteInfoUtil, type Area } from '@/domain/packed';
import { ItemList, KWBButtonGroup, KWBContainer } from '@/ui';
import { renderHeaderBackImage, useScreen, type ScreenProps } from '@/ui/screen';

const areaMap = { value: 'id', text: 'name' } as const;

/** Each stop once: those of the chosen route, without one those of all routes and trips on offer. */
function offeredStops(): Area[] {
  const { route, routes, trips } = SessionStore;
  const sources = route ? [route] : [...routes, ...trips];
  const stops = sources.flatMap(({ routeInfo }) => RouteInfoUtil.getRoutes(routeInfo));
  return [...new Map(stops.map(({ id, code, name }) => [id, { id, code, name }])).values()];
}

/** In stage selling seats are sold between two stops: first the one to get on at, then the one to get off at. */
export default observer(function AreaPicker({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'AreaPicker'>({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ headerLeft: renderHeaderBackImage }),
  });
  const [index, setIndex] = useState(defaultParam.index ?? 0);
  const [stops] = useState(offeredStops);
  const chosen = index === 0 ? SessionStore.fromArea : SessionStore.toArea;

  const choose = (stop: Area) => {
    if (index === 0) {
      SessionStore.setFromArea(stop);
      setIndex(1);
      return;
    }
    SessionStore.setToArea(stop);
    RootNavigation.goBack();
  };
  return (
    <KWBContainer>
      <KWBButtonGroup
        buttons={[strings('text_from_place'), strings('text_to_place')]}
        selectedIndex={index}
        containerStyle={styles.ends}
        onPress={setIndex}
      />
      {/* The search for the one stop would hide the other. */}
      <ItemList
        key={index}
        source={stops}
        map={areaMap}
        placeholder={strings('input_search_stage')}
        renderText={({ id, name }) => displayArea(id, name)}
        picked={chosen ? [chosen] : []}
        onPress={choose}
      />
    </KWBContainer>
  );
});

const styles = StyleSheet.create({ ends: { marginTop: 10, marginHorizontal: 15 } });
