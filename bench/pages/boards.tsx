import type { TripRecord } from '@/domain/records';
import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { BoardList } from '@/boards/board/BoardList';
import { createBoard, ofCompany } from '@/boards/board/model';
import { SummaryBar } from '@/boards/board/SummaryBar';
import { keepUnchanged, TemplateStore, TripStore, VehicleStore } from '@/data/stores';
import { tripKey } from '@/domain/trips';
import { colors } from '@/ui/theme';
import { Phone, timed } from './phone';
import { routesOfDay, templates, tripsOfDay, vehicles } from './trips';

const routes = routesOfDay(80);
TemplateStore.setTemplates(templates);
VehicleStore.setVehicles(vehicles);
TripStore.assign({ routes, trips: tripsOfDay(routes, 40), fromDate: '2099-01-01', loading: false, loaded: true });

const board = createBoard({}, ofCompany);
const [firstCard] = board.layout.cards;
const nothing = () => undefined;
const presses = { open: nothing, offer: nothing, add: nothing };

/** As many cells as the list draws at first, in rows of three. */
const stillRows = Array.from({ length: 10 }, (_, index) => index);

/** The same views and texts, whose contents are known beforehand. */
const StillCell = () => (
  <View style={still.cell}>
    <View style={still.bar}>
      <View style={still.fill} />
      <Text style={still.time}>07:00</Text>
      <Text style={still.sold}>
        20<Text style={still.plain}>|39</Text>
      </Text>
    </View>
    <View style={still.line}>
      <Text numberOfLines={1} style={still.plain}>
        SG-1
      </Text>
    </View>
    <View style={still.foot}>
      <Text numberOfLines={1} style={still.plain}>
        Trần Văn Tư
      </Text>
      <View style={still.line}>
        <Text numberOfLines={1} style={still.plain}>
          10.00
        </Text>
        <Text numberOfLines={1} style={still.label}>
          VIP
        </Text>
      </View>
    </View>
  </View>
);

const Still = () =>
  stillRows.map((row) => (
    <View key={row} style={still.frame}>
      <View style={still.row}>
        <StillCell />
        <StillCell />
        <StillCell />
      </View>
    </View>
  ));

type Shown = 'board' | 'none' | 'still';

let show: (next: Shown) => void = nothing;

function Page() {
  const [shown, setShown] = useState<Shown>('board');
  show = setShown;
  return (
    <Phone>
      {shown === 'board' && (
        <>
          <SummaryBar board={board} onStatistic={nothing} />
          <BoardList board={board} presses={presses} />
        </>
      )}
      {shown === 'still' && <Still />}
    </Phone>
  );
}

/** A reload that brings the same trips, or one with another passenger. */
function reload(isChanged: boolean) {
  // An answer brings texts of its own, which are compared letter by letter.
  const fresh = JSON.parse(JSON.stringify(TripStore.trips)) as TripRecord[];
  const [first] = fresh;
  if (first && isChanged) first.totalBookedSeats += 1;
  return timed(() => TripStore.setTrips(keepUnchanged(fresh, TripStore.trips, tripKey)));
}

const bench = {
  show: (next: Shown) => timed(() => show(next)),
  fold: () => timed(() => firstCard && board.fold(firstCard)),
  reload,
};

export type BoardBench = typeof bench;

Object.assign(window, { bench });
registerRootComponent(Page);

const still = StyleSheet.create({
  frame: { marginHorizontal: 15, paddingHorizontal: 9, borderLeftWidth: 1, borderRightWidth: 1 },
  row: { flexDirection: 'row', gap: 10, paddingTop: 10 },
  cell: { flex: 1, minHeight: 54, borderWidth: 2, borderRadius: 8 },
  bar: { flexDirection: 'row', alignItems: 'center', height: 25, paddingHorizontal: 5, gap: 5, overflow: 'hidden' },
  fill: { position: 'absolute', left: 0, top: 0, bottom: 0, width: '51%', backgroundColor: colors.sky },
  time: { fontSize: 15 },
  sold: { flex: 1, textAlign: 'right', fontSize: 13 },
  plain: { fontSize: 13 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  foot: { flexGrow: 1, justifyContent: 'flex-end', paddingHorizontal: 5, paddingBottom: 5, gap: 2 },
  label: { paddingHorizontal: 4, borderRadius: 4, fontSize: 11, color: colors.purple },
});
