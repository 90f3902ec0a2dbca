import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ask } from '@/core/navigation';
import { strings } from '@/core/texts';
import { SequenceStore } from '@/data/stores';
import { receiptStatuses, type DateField } from '@/domain/onlineBookings';
import { KWBActionSheet, KWBCheckBox, type ActionSheetHandle } from '@/ui';
import { TabBar } from '@/ui/tabs';
import { KWBSequencePicker } from './sequence';

const titles = {
  WAIT_TO_CONFIRM: 'action_wait_to_confirm',
  CHANGE_INFORMATION: 'action_change_information',
  CONFIRMED: 'action_confirmed',
  CANCELED: 'action_canceled',
} as const;

/** Which status is shown, with the number of bookings that each had when it was last read. */
export const StatusBar = observer(function StatusBar() {
  const { statuses, query } = SequenceStore;
  return (
    <TabBar
      titles={receiptStatuses.map(({ counter }) => {
        const count = statuses[counter];
        return strings(titles[counter]) + (count ? ` (${count})` : '');
      })}
      shown={query.index}
      onTurn={(index) => SequenceStore.openTab(index)}
    />
  );
});

async function chooseRange() {
  const { fromDate, toDate } = SequenceStore.query;
  const range = await ask('OnlineTimer', { timer: { fromDate, toDate } });
  if (range) SequenceStore.setSequence(range);
}

async function chooseClassifier(mode: 'route' | 'trip') {
  const { routes, trips } = SequenceStore.query;
  const classifier = await ask('OnlineClassifier', { mode, classifier: { routes, trips } });
  if (classifier) SequenceStore.setSequence(classifier);
}

const dateFields: readonly DateField[] = ['created_date', 'trip_date', 'canceled_date'];

/** Only cancelled bookings have the day of it. */
const offeredFields = (index: number) =>
  dateFields.filter((field) => field !== 'canceled_date' || receiptStatuses[index]?.condition === field);

/** By what the bookings of every status are narrowed. */
export const FilterBar = observer(function FilterBar() {
  const sheet = useRef<ActionSheetHandle>(null);
  const { query, statuses } = SequenceStore;
  const { condition, fromDate, toDate, routes, trips, isUncalled, index } = query;
  const chooseDateField = () =>
    sheet.current?.show(
      strings('text_select_condition'),
      '',
      offeredFields(index).map((field) => ({
        title: strings(`action_${field}`),
        selected: field === condition,
        onPress: () => SequenceStore.setSequence({ condition: field }),
      })),
    );
  return (
    <>
      <KWBSequencePicker
        value={{ condition, fromDate, toDate, classifier: { routes, trips } }}
        style={styles.filter}
        onFilter={chooseDateField}
        onTimer={() => void chooseRange()}
        onClassifier={(mode) => void chooseClassifier(mode)}
      />
      <View style={styles.switch}>
        <KWBCheckBox
          title={`${strings('text_no_contact')} (${statuses.CUSTOMER_STATUS ?? 0})`}
          checked={isUncalled}
          onPress={() => SequenceStore.setSequence({ isUncalled: !isUncalled })}
        />
      </View>
      <KWBActionSheet ref={sheet} />
    </>
  );
});

const styles = StyleSheet.create({
  filter: { marginTop: 10, marginHorizontal: 15 },
  switch: { paddingHorizontal: 15, paddingVertical: 10 },
});
