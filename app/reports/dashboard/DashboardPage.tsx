/*
 * Shows the dashboard's cards for a range of days, picked in a calendar or with quick buttons. The
 * choice lives in state and in the key store, and its dates are worked out anew on each render
 * from today and the allowed bounds. The dashboard has to be loaded first, as each card then reads
 * its own chart with it and with those dates.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { keyStore } from '@/core/session';
import { strings } from '@/core/texts';
import { calendarProps } from '@/data/control';
import { openDashboard } from '@/data/reports';
import { events } from '@/data/events';
import { Clock } from '@/data/stores';
import type { DateRange } from '@/domain/dates';
import { chosenDays, daysNow, daysText, offeredRanges, storedDays } from '@/domain/reports';
import { KWBButton, KWBPhasePicker, KWBRollView, KWBScrollView } from '@/ui';
import { useHeaderReload } from '@/ui/figures';
import { LoadFailed, Loading, useLoad, useWhenSeen } from '@/ui/load';
import { appStyles } from '@/ui/theme';
import { useStable } from '@/ui/useStable';
import { cards } from './cards';
import { CardFrame, MetricCard } from './MetricCard';

const STORED = '@app_lasted_phase';

/** The whole company over any days. */
export default observer(function DashboardPage() {
  const { today } = Clock;
  const bounds = calendarProps(today);
  const offered = offeredRanges(today, bounds);
  // The store is read once, when the page mounts; later choices reach the page through state.
  const [chosen, setChosen] = useState(() => storedDays(keyStore.get(STORED)));
  const { fromDate, toDate, title } = daysNow(chosen, today, bounds);
  const loaded = useLoad('', openDashboard);
  const dashboard = loaded.data?.dashboard;
  // Loads again only while no dashboard is known, so a repeated event leaves a found one alone.
  const find = useStable(() => dashboard ?? loaded.reload());
  useHeaderReload(find);
  // On a new device, or in another company, the list that names it may still be on its way.
  const findWhenSeen = useWhenSeen(find);
  useEffect(() => events.on('SYNC_SERVICE', findWhenSeen), [findWhenSeen]);

  // State and store differ on purpose. A quick range pressed on 15 May as 8 to 14 May is shown as
  // 9 to 15 May after midnight, while the store keeps the dates of the press.
  const choose = (range: DateRange) => {
    setChosen(chosenDays(range, offered));
    keyStore.set({ [STORED]: daysText(range) });
  };
  if (loaded.state === 'loading') return <Loading />;
  if (loaded.state === 'failed') {
    return (
      <View style={appStyles.center}>
        <LoadFailed {...loaded} />
      </View>
    );
  }
  // A load may succeed without naming a dashboard. The cards then stand as empty frames, and
  // nothing is read for them.
  return (
    <KWBScrollView autoFocus={false} contentContainerStyle={styles.page}>
      <KWBPhasePicker calendarProps={bounds} value={{ fromDate, toDate }} onPicked={choose} />
      <KWBRollView contentContainerStyle={styles.ranges}>
        {offered.map((range) => (
          <KWBButton
            key={range.title}
            type={range.title === title ? undefined : 'outline'}
            title={strings(range.title)}
            buttonStyle={styles.range}
            onPress={() => choose(range)}
          />
        ))}
      </KWBRollView>
      <View style={styles.cards}>
        {cards.map((card) =>
          dashboard ? (
            <MetricCard
              key={card.type}
              card={card}
              dashboard={dashboard}
              fromDate={fromDate}
              toDate={toDate || fromDate}
            />
          ) : (
            <CardFrame key={card.type} card={card} />
          ),
        )}
      </View>
    </KWBScrollView>
  );
});

const styles = StyleSheet.create({
  page: { padding: 15, gap: 12 },
  ranges: { gap: 8 },
  range: { minHeight: 38 },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
