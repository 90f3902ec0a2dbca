import { observer } from 'mobx-react-lite';
import { SectionList, StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { strings } from '@/core/texts';
import { TemplateStore, TripStore, VehicleStore } from '@/data/stores';
import { toStatistic } from '@/domain/trips';
import { loadedDay, useTripDay } from '@/trip/day';
import { KWBContainer, KWBText } from '@/ui';
import { LoadedList } from '@/ui/load';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles, fonts, metrics, useColors } from '@/ui/theme';
import { ChartItem } from './ChartItem';

/** The whole day first, then route by route, whatever the board's filter hides. */
function sectionsOf() {
  const { trips, routes } = TripStore;
  const chartOf = (own: typeof trips) => toStatistic(own, TemplateStore.templates, VehicleStore.vehicles);
  return [
    { key: 'all', title: strings('text_all_route'), data: chartOf(trips) },
    ...routes.map(({ id, name }) => ({
      key: id,
      title: name,
      data: chartOf(trips.filter(({ baseId }) => baseId === id)),
    })),
  ];
}

/** Trips and seats of the boards' day in figures. */
export default observer(function OperatorStatistic({ navigation, route }: ScreenProps) {
  useScreen<'OperatorStatistic'>({ navigation, route });
  useTripDay();
  const { background } = useColors();
  return (
    <KWBContainer>
      <LoadedList loaded={loadedDay(sectionsOf())}>
        {({ data, refreshControl }) => (
          <SectionList
            sections={data}
            refreshControl={refreshControl}
            stickySectionHeadersEnabled
            showsVerticalScrollIndicator={false}
            keyExtractor={(_chart, index) => String(index)}
            contentContainerStyle={styles.list}
            ListHeaderComponent={
              <KWBText as="heading" style={styles.date}>
                {DateUtil.getFullString(TripStore.fromDate)}
              </KWBText>
            }
            renderSectionHeader={({ section }) => (
              <View style={{ backgroundColor: background }}>
                <KWBText define="text" style={styles.title}>
                  {section.title}
                </KWBText>
              </View>
            )}
            renderItem={({ item }) => <ChartItem chart={item} />}
          />
        )}
      </LoadedList>
    </KWBContainer>
  );
});

const styles = StyleSheet.create({
  list: { paddingBottom: 15 },
  date: { paddingHorizontal: 15, paddingTop: 15 },
  title: {
    ...appStyles.pack,
    fontFamily: fonts.medium,
    fontSize: metrics.xLargeText,
  },
});
