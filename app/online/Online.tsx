import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ask, RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { events } from '@/data/events';
import { CompanyStore, SequenceStore } from '@/data/stores';
import { receiptStatuses, statusIndex, type DateField } from '@/domain/onlineBookings';
import type { OnlineReceipt } from '@/domain/records';
import {
  KWBActionSheet,
  KWBCheckBox,
  KWBContainer,
  KWBInputPicker,
  type ActionSheetHandle,
  type SheetHandle,
} from '@/ui';
import { LoadedList, type Loaded } from '@/ui/load';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { TabBar } from '@/ui/tabs';
import { useColors } from '@/ui/theme';
import { useStable } from '@/ui/useStable';
import { change, comeBack, receiptActions, type EditedField } from './actions';
import { ReceiptItem, type ReceiptAction } from './card/ReceiptItem';
import { ReceiptSkeleton } from './card/ReceiptSkeleton';
import { OnlineSearchChip } from './OnlineSearchChip';
import { KWBSequencePicker } from './sequence';
import { ReceiptShare, type ReceiptShareHandle } from './share/ReceiptShare';

const titles = ['action_wait_to_confirm', 'action_change_information', 'action_confirmed', 'action_canceled'] as const;
const dateFields: readonly DateField[] = ['created_date', 'trip_date', 'canceled_date'];
const fields = {
  partnerCode: { title: 'input_partner_code', name: 'partner_code' },
  note: { title: 'input_snote', name: 'snote' },
} as const;

const CHANGED = 1;
const CANCELLED = 3;
/** The list has to be drawn before it can be scrolled. */
const SCROLL_DELAY = 300;
const SKELETONS = 6;

/** What `LoadedList` draws. Bookings of another query are none. */
function loadedReceipts(): Loaded<readonly OnlineReceipt[]> {
  const { isAnswered, answer, receipts, failure, refreshing, reload } = SequenceStore;
  const common = { reload: async () => void (await reload()), isReloading: refreshing };
  // Where a whole page was confirmed, the next one tells what there is.
  const isKnown = isAnswered && (receipts.length > 0 || !answer?.hasMore);
  if (isKnown) return { ...common, state: 'ready', data: receipts, failure };
  return failure ? { ...common, state: 'failed', failure } : { ...common, state: 'loading' };
}

/** What somebody writes on a booking, until it is done. */
interface Edited {
  field: EditedField;
  receipt: OnlineReceipt;
  text: string;
}

/** Unchanged, it would only overwrite what a colleague has written meanwhile. */
async function write({ field, receipt, text }: Edited) {
  const before = field === 'note' ? receipt.operatorNote : receipt.partnerCode;
  if (text !== before) await change(receipt, { [fields[field].name]: text });
}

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

/** The first look, and the first one after a change of company, which leaves nothing of the former one. */
function begin() {
  comeBack();
  if (SequenceStore.asked) return;
  void CompanyStore.fetchJourney();
  SequenceStore.openTab(0);
}

const search = () => RootNavigation.navigate('OnlineSearch');
const endSearch = () => SequenceStore.setSequence({ keyword: undefined });

/** The bookings that passengers made themselves: the office answers them here. */
export default observer(function Online({ navigation, route }: ScreenProps) {
  const { defaultParam } = useScreen<'Online'>({
    navigation,
    route,
    setOptions: () =>
      navigation.setOptions({ headerRight: () => <OnlineSearchChip onClear={endSearch} onSearch={search} /> }),
    onFocus: begin,
  });
  const { primary } = useColors();
  const sheet = useRef<ActionSheetHandle>(null);
  const input = useRef<SheetHandle>(null);
  const share = useRef<ReceiptShareHandle>(null);
  const list = useRef<FlashListRef<OnlineReceipt>>(null);
  const [edited, setEdited] = useState<Edited>();

  const { query, statuses, extending, isAnswered } = SequenceStore;
  useEffect(
    () =>
      events.on('TAB_ONLINE', (payload) => {
        const index = statusIndex(payload);
        if (index !== undefined) SequenceStore.openTab(index);
      }),
    [],
  );
  // The same notice may lead here twice.
  const { params } = route;
  const { code = '' } = defaultParam;
  useEffect(() => {
    const index = isAnswered && code ? SequenceStore.receipts.findIndex(({ ticketCode }) => ticketCode === code) : 0;
    if (index <= 0) return undefined;
    const timer = setTimeout(() => void list.current?.scrollToIndex({ index, animated: true }), SCROLL_DELAY);
    return () => clearTimeout(timer);
  }, [params, code, isAnswered]);

  const chooseDateField = () =>
    sheet.current?.show(
      strings('text_select_condition'),
      '',
      dateFields
        .filter((field) => field !== 'canceled_date' || query.index === CANCELLED)
        .map((condition) => ({
          title: strings(`action_${condition}`),
          selected: condition === query.condition,
          onPress: () => SequenceStore.setSequence({ condition }),
        })),
    );
  const [actions] = useState(() =>
    receiptActions({
      openShare: (receipt) => share.current?.show(strings('text_title_share_ticket'), receipt),
      edit(field, receipt) {
        setEdited({ field, receipt, text: field === 'note' ? receipt.operatorNote : receipt.partnerCode });
        input.current?.show();
      },
    }),
  );
  const act = useStable((action: ReceiptAction, receipt: OnlineReceipt) => actions[action](receipt));
  const { fromDate, toDate, condition, routes, trips } = query;
  return (
    <KWBContainer>
      <TabBar
        titles={titles.map((title, index) => {
          const count = statuses[receiptStatuses[index]?.counter ?? 'CONFIRMED'];
          return strings(title) + (count ? ` (${count})` : '');
        })}
        shown={query.index}
        onTurn={(index) => SequenceStore.openTab(index)}
      />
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
          checked={query.isUncalled}
          onPress={() => SequenceStore.setSequence({ isUncalled: !query.isUncalled })}
        />
      </View>
      <LoadedList
        loaded={loadedReceipts()}
        skeleton={Array.from({ length: SKELETONS }, (_, index) => (
          <ReceiptSkeleton key={index} />
        ))}
        empty={{ text: strings('text_empty_filter_result') }}
      >
        {(items) => (
          <FlashList
            ref={list}
            {...items}
            extraData={code}
            keyExtractor={({ code: key }) => key}
            showsVerticalScrollIndicator={false}
            onEndReached={() => void SequenceStore.extend()}
            ListFooterComponent={<View style={styles.foot}>{extending && <ActivityIndicator color={primary} />}</View>}
            renderItem={({ item }) => (
              <ReceiptItem
                receipt={item}
                isFocus={code !== '' && item.ticketCode === code}
                button={strings(query.index === CHANGED ? 'button_confirm_information' : 'button_confirm')}
                onAction={act}
              />
            )}
          />
        )}
      </LoadedList>
      <KWBActionSheet ref={sheet} />
      <KWBInputPicker
        ref={input}
        title={edited && strings(fields[edited.field].title)}
        value={edited?.text}
        onPicked={(text) => setEdited((before) => before && { ...before, text })}
        onDone={() => edited && void write(edited)}
      />
      <ReceiptShare ref={share} />
    </KWBContainer>
  );
});

const styles = StyleSheet.create({
  filter: { margin: 10, marginBottom: 0 },
  switch: { paddingHorizontal: 20, paddingVertical: 10 },
  foot: { height: 60, justifyContent: 'center' },
});
