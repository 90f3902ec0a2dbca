import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { TemplateStore, VehicleStore } from '@/data/stores';
import { seatlessCounts, type BatchRow } from '@/domain/documents';
import type { TripRecord } from '@/domain/records';
import { capacityOf } from '@/domain/trips';
import { KWBText } from '@/ui';
import type { Loaded } from '@/ui/load';
import { appStyles, fonts } from '@/ui/theme';

const UNKNOWN = '…';

/** What the trip has sold so far, with seats and without. */
export const Counters = observer(function Counters({
  trip,
  batches,
}: {
  trip: TripRecord;
  batches: Loaded<readonly BatchRow[]>;
}) {
  const { sellable } = capacityOf(trip, TemplateStore.templates, VehicleStore.vehicles);
  const counts = batches.data && seatlessCounts(batches.data);
  const lines = [
    ['Đã bán chọn chỗ ', `${trip.totalBookedSeats + trip.totalPaidSeats}/${sellable}`],
    ['Đã in vé điện tử chưa chọn chỗ ', String(counts?.eTickets ?? UNKNOWN)],
    ['Đã in vé thường chưa chọn chỗ ', String(counts?.papers ?? UNKNOWN)],
  ] as const;
  return (
    <View style={styles.band}>
      {lines.map(([label, value]) => (
        <KWBText key={label} define="text" style={appStyles.subtext}>
          {label}
          <KWBText define="none" style={styles.value}>
            {value}
          </KWBText>
        </KWBText>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  band: { paddingHorizontal: 15, paddingVertical: 10, gap: 2 },
  value: { fontFamily: fonts.bold },
});
