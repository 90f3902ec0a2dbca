import { observer } from 'mobx-react-lite';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { tripNow, writeNote } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import { totalOf, type AgentSale, type Assignment } from '@/domain/trips';
import { assign } from '@/trip/assign';
import { shownNow } from '@/trip/departure';
import { KWBIcon, KWBImage, KWBText, KWBTouchableOpacity, type IconSet } from '@/ui';
import { colors, fonts, metrics } from '@/ui/theme';
import { UnitStore } from '../store';
import { track } from '../track';
import { choiceSheet, noteSheet } from './sheets';

/** What whoever works on a trip should know. */
const editNote = (trip: TripRecord) =>
  noteSheet.current?.edit({
    title: strings('input_note'),
    text: tripNow(trip).note,
    save: async (typed, seen) => (await writeNote(trip, typed, seen)).other,
  });

interface CountProps {
  text: string;
  /** Nothing while it is not known. */
  count?: number;
  dot?: 'ellipse' | 'ellipse-outline';
}

const Count = ({ text, count, dot }: CountProps) => (
  <View style={styles.count}>
    {dot && (
      <KWBIcon name={dot} size={12} color={dot === 'ellipse' ? colors.seatDisabledColor : colors.primaryTextColor} />
    )}
    <KWBText style={styles.text}>
      {`${text} `}
      <KWBText style={styles.bold}>{count}</KWBText>
    </KWBText>
  </View>
);

/** "Thanh toán 12 (VP1 : 8 • DL2 : 4)" */
const Sales = ({ text, sales }: { text: string; sales: readonly AgentSale[] }) => (
  <KWBText style={styles.text}>
    {`${text} `}
    <KWBText style={styles.bold}>{totalOf(sales)}</KWBText>
    {sales.map(({ code, total }, index) => (
      <KWBText key={code} style={styles.text}>
        {`${index === 0 ? ' (' : ' • '}${code} : `}
        <KWBText style={styles.bold}>{total}</KWBText>
        {index === sales.length - 1 && ')'}
      </KWBText>
    ))}
  </KWBText>
);

interface EntryProps {
  mark: ReactNode;
  text: string;
  onPress: () => void;
}

const Entry = ({ mark, text, onPress }: EntryProps) => (
  <KWBTouchableOpacity accessibilityRole="button" accessibilityLabel={text} style={styles.entry} onPress={onPress}>
    {mark}
    <KWBText style={[styles.text, styles.shrink]}>{text}</KWBText>
  </KWBTouchableOpacity>
);

const icon = (name: string, type?: IconSet) => (
  <KWBIcon type={type} name={name} size={18} color={colors.metricTextColor} />
);

function give(kind: Assignment, trip: TripRecord) {
  track(`click_edit_${kind}`);
  assign(choiceSheet.current, kind, trip, UnitStore.param);
}

interface Given {
  kind: Assignment;
  nothing: string;
  mark: ReactNode;
}

const given: readonly (readonly Given[])[] = [
  [
    { kind: 'template', nothing: 'Chưa gán sơ đồ ghế', mark: icon('bus-outline') },
    {
      kind: 'vehicle',
      nothing: 'Chưa gán biển số xe',
      mark: <KWBImage source="ic_license" tintColor={colors.metricTextColor} style={{ width: 18, height: 18 }} />,
    },
  ],
  [
    { kind: 'drivers', nothing: 'Chưa gán tài xế', mark: icon('steering', 'material-community') },
    {
      kind: 'assistants',
      nothing: 'Chưa gán phụ xe',
      mark: icon('account-multiple-outline', 'material-community'),
    },
  ],
];

/** Everything else about the trip: who sold how much, what it has been given, and what to know of it. */
const Details = observer(function Details({ trip }: { trip: TripRecord }) {
  const { summary } = UnitStore;
  const { template, plateStart, plateNumber, drivers, assistants } = shownNow(trip);
  const names = { template, vehicle: plateStart + plateNumber, drivers, assistants };
  return (
    <>
      <View style={styles.line}>
        <Count text={strings('text_short_pick_up')} count={summary?.pickedUp} />
        <Count text="Trung chuyển" count={summary?.byShuttle} />
        <Count text={strings('text_short_office')} count={summary?.atOffice} />
      </View>
      <Sales text={strings('text_pay')} sales={summary?.paid ?? []} />
      <Sales text={strings('text_booked')} sales={summary?.booked ?? []} />
      {given.map((line) => (
        <View key={line[0]?.kind} style={styles.pair}>
          {line.map(({ kind, nothing, mark }) => (
            <Entry key={kind} mark={mark} text={names[kind] || nothing} onPress={() => give(kind, trip)} />
          ))}
        </View>
      ))}
      <Entry
        mark={icon('document-text-outline')}
        text={trip.note || 'Chưa gán ghi chú'}
        onPress={() => editNote(trip)}
      />
    </>
  );
});

/** How full the trip is; opened, all there is to know and to set before it leaves. */
export const CountPanel = observer(function CountPanel({ trip }: { trip: TripRecord }) {
  const [isOpen, setOpen] = useState(false);
  const { summary } = UnitStore;
  const { locked } = shownNow(trip);
  return (
    <View style={styles.panel}>
      <KWBTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={strings('text_booking_sum')}
        aria-expanded={isOpen}
        style={styles.head}
        onPress={() => setOpen(!isOpen)}
      >
        <View style={[styles.line, styles.shrink]}>
          <Count
            text={strings('text_booking_sum')}
            count={totalOf(summary?.booked ?? []) + totalOf(summary?.paid ?? [])}
          />
          <Count text={strings('text_status_empty')} count={summary?.free} dot="ellipse-outline" />
          <Count text={strings('text_lock')} count={locked} dot="ellipse" />
        </View>
        <KWBIcon name={isOpen ? 'chevron-up-outline' : 'chevron-down-outline'} size={18} color={colors.primaryColor} />
      </KWBTouchableOpacity>
      {isOpen && <Details trip={trip} />}
    </View>
  );
});

/** Light in both schemes. */
const styles = StyleSheet.create({
  panel: { paddingHorizontal: 8, borderRadius: 8, backgroundColor: colors.blueHint },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 36, gap: 5 },
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 15, rowGap: 2, paddingVertical: 4 },
  pair: { flexDirection: 'row', gap: 10 },
  count: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  text: { fontFamily: fonts.regular, fontSize: metrics.smallText, color: colors.tertiaryTextDarkColor },
  bold: { fontFamily: fonts.bold, fontSize: metrics.smallText, color: colors.primaryTextColor },
  entry: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 40, paddingVertical: 3 },
  shrink: { flexShrink: 1 },
});
