/*
 * Offers the stops of a route and writes the chosen two straight to the session store, with no
 * answer to the opener. The index tells which end is being set: 0 for getting on, 1 for getting
 * off. A press on the first end moves on to the second, and a press on the second closes the
 * screen. The box above the list sets the route in the same store, and since the screen observes
 * it, the stops are worked out anew.
 */
import { observer } from 'mobx-react-lite';
import { useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { RootNavigation } from '@/core/navigation';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { displayArea, SessionStore } from '@/data/stores';
import type { Area } from '@/domain/packed';
import {
  Bold,
  ItemList,
  KWBButtonGroup,
  KWBContainer,
  KWBIcon,
  KWBItemPicker,
  KWBText,
  KWBTouchableOpacity,
  KWBView,
  type SheetHandle,
} from '@/ui';
import { nextSurface } from '@/ui/overlay';
import { renderHeaderBackImage, useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, fonts } from '@/ui/theme';
import { offeredStops, type OfferedStop } from './offeredStops';

const stopMap = { value: 'id', text: 'name', section: 'province' } as const;
const routeMap = { value: 'id', text: 'name' } as const;

const track = trackerOf('session_picker');

const drawProvince = ({ province }: OfferedStop) => (
  <KWBText as="text" style={styles.province}>
    {`${strings('text_from')} `}
    <Bold>{province}</Bold>
  </KWBText>
);

/** Of which route the stops are offered; it is the one that the seat map shows too. */
const RouteBox = observer(function RouteBox() {
  // An undefined route stands for all routes: the box then shows its fallback text and hides the
  // cross that would clear it. The picker below gets setRoute as a bare function, so that method
  // has to work without its store in front.
  const { route, routes } = SessionStore;
  const sheet = useRef<SheetHandle>(null);
  const open = () => {
    track('click_route');
    sheet.current?.show();
  };
  return (
    <>
      <KWBText as="subtext" style={styles.hint}>
        Hiển thị điểm dừng của tuyến đường:
      </KWBText>
      <KWBView define="outline" style={[appStyles.outline, styles.box]}>
        <KWBTouchableOpacity accessibilityRole="button" style={styles.route} onPress={open}>
          <KWBText define="text" numberOfLines={3} style={styles.name}>
            {route?.name ?? 'Tất cả tuyến đường'}
          </KWBText>
        </KWBTouchableOpacity>
        {route && (
          <KWBIcon
            name="close-circle"
            size={20}
            accessibilityLabel={strings('text_all_route')}
            containerStyle={appStyles.action}
            onPress={() => SessionStore.setRoute(undefined)}
          />
        )}
      </KWBView>
      <KWBItemPicker
        ref={sheet}
        title={strings('text_select_route')}
        source={routes}
        map={routeMap}
        value={route}
        searching={false}
        onPicked={SessionStore.setRoute}
      />
    </>
  );
});

/** In stage selling seats are sold between two stops: first the one to get on at, then the one to get off at. */
export default observer(function AreaPicker({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'AreaPicker'>({
    navigation,
    route,
    setOptions: () => navigation.setOptions({ headerLeft: renderHeaderBackImage }),
  });
  // The opener may start at either end; without an index the stop to get on at comes first.
  const [index, setIndex] = useState(defaultParam.index ?? 0);
  const { route: chosenRoute, fromArea, toArea } = SessionStore;
  const { dataPoints } = AppSession;
  // A stop that is chosen empties the trips on offer; the stops stay there for the other end.
  const stops = useMemo(() => {
    // Routes and trips are read inside and left out of the dependencies on purpose: the list uses
    // them as they were when the route or the data points last changed. Listed as dependencies,
    // the emptied trips would take stops away before the second end is chosen.
    const { routes, trips } = SessionStore;
    return offeredStops({ route: chosenRoute, routes, trips }, dataPoints);
  }, [chosenRoute, dataPoints]);
  const wanted = index === 0 ? fromArea : toArea;
  // The stored stop is looked up by id among those on offer. If the current route does not have
  // it, nothing is marked, though the store still holds it.
  const chosen = stops.filter(({ id }) => id === wanted?.id);

  // Just these three fields are stored; an offered stop carries more, such as the province for its
  // heading.
  const choose = ({ id, code, name }: Area) => {
    if (index === 0) {
      SessionStore.setFromArea({ id, code, name });
      // The list of the other end takes the place of this one at once.
      nextSurface();
      setIndex(1);
      // Without this return the same stop would be set as the other end too, and the screen would
      // close.
      return;
    }
    SessionStore.setToArea({ id, code, name });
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
      <RouteBox />
      {/* The search for the one stop would hide the other. */}
      <ItemList
        key={index}
        source={stops}
        map={stopMap}
        placeholder={strings('input_search_stage')}
        renderText={({ id, name }) => displayArea(id, name)}
        renderSection={drawProvince}
        picked={chosen}
        onPress={choose}
      />
    </KWBContainer>
  );
});

const styles = StyleSheet.create({
  ends: { marginTop: 10, marginHorizontal: 15 },
  hint: { marginHorizontal: 15, marginTop: 5 },
  box: { ...appStyles.row, marginHorizontal: 15, marginTop: 5, marginBottom: 10 },
  route: { flex: 1, minHeight: 40, justifyContent: 'center', paddingVertical: 8, paddingHorizontal: 12 },
  name: { ...appStyles.text, fontFamily: fonts.bold },
  province: { paddingHorizontal: 15, paddingTop: 15, paddingBottom: 5 },
});
