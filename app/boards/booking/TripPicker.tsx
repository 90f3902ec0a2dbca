/*
 * Lists the trips in SessionStore, filtered and divided into rows, and wires them to taps, the
 * action sheet and the header. The local view holds filter and type; a change in it, in the trips
 * or in the clock renders the picker again, and the memos rebuild just the steps concerned.
 * Loading state and rows are joined last, in loadedRows, which decides what LoadedList gets.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { appAbility, isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import { ServiceCode } from '@/core/settings';
import { strings } from '@/core/texts';
import { KWBControl } from '@/data/control';
import { Clock, SessionStore } from '@/data/stores';
import { KWBSync } from '@/data/sync';
import { hasPassed, pickerRows, pickerRule, type PickerRow } from '@/domain/trips';
import { EmptyState, KWBActionSheet, KWBContainer, KWBText, type ActionSheetHandle } from '@/ui';
import { LoadedList, loadedOf, withData, type Loaded } from '@/ui/load';
import { renderHeaderBackImage, useScreen, type ScreenProps } from '@/ui/screen';
import { useColors } from '@/ui/theme';
import { useStable } from '@/ui/useStable';
import { keyOf, kindOf } from '../lines';
import { HeaderRightTripFilter } from './HeaderRightTripFilter';
import { columnsOf, PickerLine } from './PickerLine';
import { PickerSkeleton } from './PickerSkeleton';
import { cardPresses, track } from './presses';
import { createView } from './view';

/** The list has to hold the trips of the new filter before it can be scrolled. */
const SCROLL_DELAY = 300;

/**
 * The flag is set first, so that the wait for the templates already counts as refreshing; the
 * trips are read once the templates are done.
 */
async function refresh() {
  SessionStore.setRefreshing(true);
  await KWBSync.syncTemplate();
  await SessionStore.fetchSession();
}

/** Where one more trip is offered, to those who may add one. */
function placeOfAdding() {
  // Undefined means that no cell for adding is put among the rows.
  if (!appAbility.can('create', 'EnhanceOrIntensify')) return undefined;
  return isGranted(Right.ADD_TRIP) ? 'first' : 'last';
}

/** The lines of the list stand for the trips: there is one more where a trip may be added. */
function loadedRows(rows: readonly PickerRow[]): Loaded<readonly PickerRow[]> {
  // The state is judged by the trips and not by the rows, which can hold the adding cell without a
  // single trip.
  const { refreshing, loaded, failure, trips } = SessionStore;
  return withData(loadedOf({ refreshing, loaded, failure, reload: refresh }, trips), () => rows);
}

/** The trips of the chosen day and route. A tap sells the seats of one. */
export default observer(function TripPicker({ navigation, route }: ScreenProps) {
  const [view] = useState(createView);
  const list = useRef<FlashListRef<PickerRow>>(null);
  const sheet = useRef<ActionSheetHandle>(null);
  const { grey0 } = useColors();
  // The presses are built once, so they get a function: a plain value would stay the grey of the
  // first render.
  const color = useStable(() => grey0);
  // Kept in state because a new object at each render would make the memo of PickerLine useless.
  const [presses] = useState(() => cardPresses(sheet, color));

  async function chooseFilter() {
    track('click_button_filter');
    const { filter } = view;
    const chosen = await KWBControl.askWith<'TripFilter'>(ServiceCode.APP_CONFIG_FILTER, { filter });
    // Closing the filter without a choice leaves both the filter and the scroll position alone.
    if (!chosen) return;
    view.setFilter(chosen);
    // The ref is read when the timer fires, so a list that is gone by then is skipped.
    setTimeout(() => list.current?.scrollToOffset({ offset: 0, animated: true }), SCROLL_DELAY);
  }
  useScreen<'TripPicker'>({
    navigation,
    route,
    setOptions: () =>
      navigation.setOptions({
        headerLeft: renderHeaderBackImage,
        headerRight: ({ tintColor }: { tintColor?: string }) => (
          <HeaderRightTripFilter view={view} tintColor={tintColor} onFilter={() => void chooseFilter()} />
        ),
      }),
  });
  // Runs once after mounting. Trips already held stay in sight while the session is fetched; with
  // none, it reloads. `void` keeps the promise from being returned as a cleanup.
  useEffect(() => void (SessionStore.trips.length > 0 ? SessionStore.fetchSession() : SessionStore.reload()), []);

  const { type, filter } = view;
  const { trips } = SessionStore;
  const { now } = Clock;
  const adding = placeOfAdding();
  // Left out of the clock's reach: a new `now` divides the rows again without filtering anew.
  const shown = useMemo(() => trips.filter(pickerRule(filter)), [trips, filter]);
  const rows = useMemo(
    () => pickerRows(shown, (trip) => hasPassed(trip, now), columnsOf(type), adding),
    [shown, now, type, adding],
  );
  // If there are trips but none is shown, the filter is the cause, and the text says so.
  const nothing = strings(trips.length > 0 ? 'text_empty_filter_result' : 'text_no_departure');
  // The list is keyed by type, so a change of view mounts a new one instead of reusing cells of
  // another shape. Its footer covers the case where no trip passes but the adding cell still makes
  // a row.
  return (
    <KWBContainer>
      <KWBText as="subtext" style={styles.count}>
        {`${shown.length} ${strings('text_trip').toLowerCase()}`}
      </KWBText>
      <LoadedList loaded={loadedRows(rows)} placeholder={<PickerSkeleton type={type} />} empty={{ text: nothing }}>
        {(rowsOfList) => (
          <FlashList
            key={type}
            ref={list}
            {...rowsOfList}
            keyExtractor={keyOf}
            getItemType={kindOf}
            showsVerticalScrollIndicator={false}
            maintainVisibleContentPosition={{ disabled: true }}
            renderItem={({ item }) => <PickerLine row={item} type={type} presses={presses} />}
            ListFooterComponent={shown.length === 0 ? <EmptyState text={nothing} /> : undefined}
          />
        )}
      </LoadedList>
      <KWBActionSheet ref={sheet} />
    </KWBContainer>
  );
});

const styles = StyleSheet.create({ count: { paddingVertical: 10, textAlign: 'center' } });
