/*
 * Shows the figures of the selected trip together with its sales by office, and lets a pull reload
 * both the day and the sales.
 */
import { observer } from 'mobx-react-lite';
import { TripStore } from '@/data/stores';
import { readDayWithTemplates } from '@/trip/day';
import { TripFigures, useOfficeSales } from '@/trip/figures';
import { EmptyState, KWBScrollView } from '@/ui';
import { PullToRefresh } from '@/ui/load';
import { strings } from '@/core/texts';

/** How full the trip is, and who sold its seats. */
export default observer(function TripMeasure() {
  const { target, refreshing } = TripStore;
  // Stands before the early return because React needs its hooks called in the same order on every
  // render, with or without a trip.
  const sales = useOfficeSales(target);
  if (!target) return <EmptyState text={strings('text_no_departure')} />;
  function refresh() {
    // Both reads start at once and neither waits for the other.
    void readDayWithTemplates();
    void sales.reload();
  }
  return (
    <KWBScrollView
      autoFocus={false}
      contentContainerStyle={{ padding: 15, gap: 15 }}
      refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={refresh} />}
    >
      <TripFigures trip={target} sales={sales} />
    </KWBScrollView>
  );
});
