import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { reaction, type IObservableValue } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import { EmployeeStore } from '@/data/stores';
import type { EmployeeRecord } from '@/domain/records';
import { staffSearch } from '@/domain/staff';
import { whenDragged } from '@/ui';
import { afterFrame } from '@/ui/afterFrame';
import { atOnce, LoadedList, loadedOf, withData } from '@/ui/load';
import { EmployeeSkeleton } from '../skeletons';
import { EmployeeItem, type StaffPresses } from './EmployeeItem';

interface StaffPageProps {
  /** In order. */
  people: readonly EmployeeRecord[];
  /** Only these; all when left out. */
  type?: string;
  keyword: IObservableValue<string>;
  isShown: boolean;
  presses: StaffPresses;
}

const keyOf = ({ id }: EmployeeRecord, index: number) => id || String(index);

/** The keyword, once the letter can be seen; of a page that is not shown, the former one. */
function useKeyword(keyword: IObservableValue<string>, isShown: boolean) {
  const [drawn, setDrawn] = useState(() => keyword.get());
  useEffect(
    () =>
      isShown ? reaction(() => keyword.get(), setDrawn, { fireImmediately: true, scheduler: afterFrame }) : undefined,
    [keyword, isShown],
  );
  return drawn;
}

/** The staff of one tab. */
export const StaffPage = observer(function StaffPage({ people, type, keyword, isShown, presses }: StaffPageProps) {
  const { agent } = EmployeeStore;
  const offices = useMemo(() => new Map(agent.map(({ id, name = '' }) => [String(id), name])), [agent]);
  const search = useMemo(
    () => staffSearch(type ? people.filter((person) => person.type === type) : people),
    [people, type],
  );
  const sought = useKeyword(keyword, isShown);
  const data = search(sought);
  const shown = useRef<FlashListRef<EmployeeRecord>>(null);
  // The first matches stand at the top, however far down the former list was.
  useEffect(() => shown.current?.scrollToOffset({ offset: 0 }), [sought]);
  const isOpenable = isGranted(Right.VIEW_STAFF);
  const drawCard = useCallback(
    ({ item }: { item: EmployeeRecord }) => (
      <EmployeeItem person={item} offices={offices} isOpenable={isOpenable} presses={presses} />
    ),
    [offices, isOpenable, presses],
  );
  return (
    <LoadedList loaded={withData(loadedOf(EmployeeStore, people), () => data)} placeholder={<EmployeeSkeleton />}>
      {(list) => (
        <FlashList
          ref={shown}
          {...list}
          {...atOnce}
          keyExtractor={keyOf}
          keyboardDismissMode={whenDragged}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.list}
          renderItem={drawCard}
        />
      )}
    </LoadedList>
  );
});

const styles = StyleSheet.create({ list: { paddingBottom: 15 } });
