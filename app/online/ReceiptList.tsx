import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { strings } from '@/core/texts';
import { SequenceStore } from '@/data/stores';
import type { OnlineReceipt } from '@/domain/records';
import { LoadedList, type Loaded } from '@/ui/load';
import { useColors } from '@/ui/theme';
import { ReceiptItem, type ReceiptAction } from './card/ReceiptItem';
import { ReceiptSkeleton } from './card/ReceiptSkeleton';

const CHANGED = 1;
/** The list has to be drawn before it can be scrolled. */
const SCROLL_DELAY = 300;
const skeletons = Array.from({ length: 6 }, (_, index) => <ReceiptSkeleton key={index} />);

/** What `LoadedList` draws. Bookings of another query are none. */
function loadedReceipts(): Loaded<readonly OnlineReceipt[]> {
  const { isKnown, receipts, failure, refreshing, reload } = SequenceStore;
  const common = { reload: async () => void (await reload()), isReloading: refreshing };
  if (isKnown) return { ...common, state: 'ready', data: receipts, failure };
  return failure ? { ...common, state: 'failed', failure } : { ...common, state: 'loading' };
}

const keyOf = ({ code }: OnlineReceipt) => code;
const extend = () => void SequenceStore.extend();

const Foot = observer(function Foot() {
  const { primary } = useColors();
  return <View style={styles.foot}>{SequenceStore.extending && <ActivityIndicator color={primary} />}</View>;
});

interface ReceiptListProps {
  /** The ticket code that a notice has brought; a new object each time. */
  focus: { code: string };
  onAction: (action: ReceiptAction, receipt: OnlineReceipt) => void;
}

/** The bookings of the status that is shown. */
export const ReceiptList = observer(function ReceiptList({ focus, onAction }: ReceiptListProps) {
  const list = useRef<FlashListRef<OnlineReceipt>>(null);
  const { isKnown, query } = SequenceStore;
  useEffect(() => {
    const { receipts } = SequenceStore;
    const index = isKnown && focus.code ? receipts.findIndex(({ ticketCode }) => ticketCode === focus.code) : 0;
    if (index <= 0) return undefined;
    const timer = setTimeout(() => void list.current?.scrollToIndex({ index, animated: true }), SCROLL_DELAY);
    return () => clearTimeout(timer);
  }, [focus, isKnown]);

  const button = strings(query.index === CHANGED ? 'button_confirm_information' : 'button_confirm');
  const { code } = focus;
  const renderItem = useCallback(
    ({ item }: { item: OnlineReceipt }) => (
      <ReceiptItem
        receipt={item}
        isFocus={code !== '' && item.ticketCode === code}
        button={button}
        onAction={onAction}
      />
    ),
    [code, button, onAction],
  );
  return (
    <LoadedList loaded={loadedReceipts()} skeleton={skeletons} empty={{ text: strings('text_empty_filter_result') }}>
      {(items) => (
        <FlashList
          ref={list}
          {...items}
          extraData={renderItem}
          keyExtractor={keyOf}
          showsVerticalScrollIndicator={false}
          onEndReached={extend}
          ListFooterComponent={Foot}
          renderItem={renderItem}
        />
      )}
    </LoadedList>
  );
});

const styles = StyleSheet.create({ foot: { height: 60, justifyContent: 'center' } });
