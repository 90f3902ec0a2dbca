import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { strings, type TextKey } from '@/core/texts';
import { displayArea, TemplateStore, TicketStore, VehicleStore } from '@/data/stores';
import { RouteInfoUtil } from '@/domain/packed';
import type { TripRecord } from '@/domain/records';
import { percentOf, sellerName, tripFigures, type BoardingFigures, type StretchFigures } from '@/domain/trips';
import { Bold, failureText, JourneyMarks, KWBText } from '@/ui';
import { StaleNotice } from '@/ui/load';
import { colors, fonts, useColors } from '@/ui/theme';
import { ContractFigures } from './ContractFigures';
import { Fold } from './Fold';
import type { OfficeSales } from './sales';
import { Legend, SeatRing } from './SeatRing';

const RING = 120;

const lower = (key: TextKey) => strings(key).toLowerCase();

/** Who sold how much. */
const Sales = observer(function Sales({ sales: read }: { sales: OfficeSales }) {
  // Its place is kept, so that nothing moves once it is known.
  if (read.state === 'loading') return <View style={styles.waiting} />;
  const unread = read.failure && <StaleNotice text={failureText(read.failure)} onPress={() => void read.reload()} />;
  if (read.state === 'failed' || read.data.sales.length === 0) return unread;
  const { sales, offices } = read.data;
  return (
    <Fold title="action_statistic_by_office_and_agency">
      {unread}
      {sales.map(({ id, paid, booked }) => (
        <View key={id} style={styles.sale}>
          <KWBText define="text" style={styles.bold}>
            {sellerName(id, offices, TicketStore.tickets)}
          </KWBText>
          <View style={styles.counts}>
            <Legend label="text_paid" count={paid} color={colors.seatPaidColor} />
            <Legend label="text_booked" count={booked} color={colors.seatInfoBookedColor} />
          </View>
        </View>
      ))}
    </Fold>
  );
});

const boardedOf = ({ boarded, tickets }: BoardingFigures) => `${boarded}/${tickets} ${lower('text_ticket')}`;

function Boarding({ boarding }: { boarding: BoardingFigures }) {
  const { divider } = useColors();
  const rate = percentOf(boarding.boarded, boarding.tickets);
  return (
    <View style={styles.boarding}>
      <View style={[styles.bar, { borderColor: divider }]}>
        <View style={[styles.fill, { width: `${rate}%` }]} />
      </View>
      <KWBText define="text" style={styles.bold}>{`${rate}%`}</KWBText>
      <KWBText as="blockquote">{[boardedOf(boarding), lower('text_paid'), lower('text_booked')].join('\n')}</KWBText>
    </View>
  );
}

const nameOf = (packed: string) => {
  const { id, name } = RouteInfoUtil.getArea(packed);
  return displayArea(id, name);
};

const Stretch = observer(function Stretch({ stretch }: { stretch: StretchFigures }) {
  const { grey1 } = useColors();
  return (
    <View style={styles.stretch}>
      <JourneyMarks color={grey1} />
      <View style={styles.places}>
        <KWBText as="heading">{nameOf(stretch.fromArea)}</KWBText>
        <KWBText as="heading">{nameOf(stretch.toArea)}</KWBText>
      </View>
      <KWBText as="subtext">{boardedOf(stretch)}</KWBText>
    </View>
  );
});

const ways = [
  ['text_short_pick_up', 'pickedUp'],
  ['text_short_transit', 'byShuttle'],
  ['text_short_office', 'atOffice'],
] as const;

/** How full the trip is, who sold its seats and who has boarded; of a chartered one, what was agreed. */
export const TripFigures = observer(function TripFigures({ trip, sales }: { trip: TripRecord; sales: OfficeSales }) {
  if (trip.isContract) return <ContractFigures trip={trip} />;
  const { tickets, loaded, failure } = TicketStore;
  const figures = tripFigures(trip, tickets, TemplateStore.templates, VehicleStore.vehicles);
  return (
    <>
      <KWBText as="title">{strings('text_statistic_trip')}</KWBText>
      <SeatRing seats={figures.seats} size={RING} />
      {failure && <StaleNotice text={failureText(failure)} onPress={() => void TicketStore.reload()} />}
      <KWBText as="heading">
        {ways.map(([label, way], index) => (
          <KWBText key={label}>
            {`${index > 0 ? ' - ' : ''}${strings(label)}: `}
            <Bold>{loaded ? figures[way] : '…'}</Bold>
          </KWBText>
        ))}
      </KWBText>
      <Sales sales={sales} />
      {loaded && (
        <>
          <KWBText as="title">{strings('text_statistic_boarding')}</KWBText>
          <Boarding boarding={figures.boarding} />
        </>
      )}
      {figures.stretches.length > 0 && (
        <Fold title="action_statistic_by_stage">
          {figures.stretches.map((stretch) => (
            <Stretch key={stretch.fromArea + stretch.toArea} stretch={stretch} />
          ))}
        </Fold>
      )}
    </>
  );
});

const styles = StyleSheet.create({
  bold: { fontFamily: fonts.bold },
  waiting: { height: 40 },
  sale: { gap: 5 },
  counts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20, rowGap: 5 },
  boarding: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  bar: { flex: 1, height: 24, borderWidth: 1, borderRadius: 12, overflow: 'hidden' },
  fill: { height: '100%', backgroundColor: colors.sky },
  stretch: { flexDirection: 'row', gap: 8 },
  places: { flex: 1, gap: 10 },
});
