import { FlashList } from '@shopify/flash-list';
import { useDeferredValue, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import type { ParamOf } from '@/core/navigation';
import { KWBHandler } from '@/core/system';
import { readIncidents } from '@/data/quality';
import { getPeriod } from '@/domain/dates';
import {
  ALL,
  ALL_TYPES,
  countOf,
  incidentTypes,
  shownIncidents,
  type Incident,
  type IncidentFilter,
} from '@/domain/quality';
import { LoadedList, useLoad } from '@/ui/load';
import { TabBar } from '@/ui/tabs';
import { FilterBar } from './FilterBar';
import { PeriodBar } from './PeriodBar';
import { ProblemItem, ProblemSkeleton } from './ProblemItem';

const types = [{ id: ALL_TYPES, title: 'Tất cả' }, ...incidentTypes];

const nothing: readonly Incident[] = [];

const call = (phone: string) => void KWBHandler.dial(phone);
const renderItem = ({ item }: { item: Incident }) => <ProblemItem problem={item} onCall={call} />;
const keyOf = ({ key }: Incident, index: number) => `${key}-${index}`;

const skeletons = (
  <View style={{ flex: 1, overflow: 'hidden' }}>
    {Array.from({ length: 6 }, (_, index) => (
      <ProblemSkeleton key={index} />
    ))}
  </View>
);

/** The incidents of half a month: by type, route and severity. */
export function ProblemContent({ date: opened, metric }: ParamOf<'Problem'>) {
  const [date, setDate] = useState(opened || DateUtil.getCurrent());
  const [filter, setFilter] = useState<IncidentFilter>({
    type: metric || ALL_TYPES,
    routes: [],
    levels: [ALL],
    order: '',
  });
  const change = (changes: Partial<IncidentFilter>) => setFilter((before) => ({ ...before, ...changes }));
  const { fromDate, toDate } = getPeriod(date);
  const loaded = useLoad(date, () => readIncidents(fromDate, toDate));
  const incidents = loaded.state === 'ready' ? loaded.data : nothing;

  // A chip answers the finger at once, the list a moment later.
  const wanted = useDeferredValue(filter);
  const data = useMemo(() => shownIncidents(incidents, wanted), [incidents, wanted]);
  const counts = useMemo(() => types.map(({ id }) => countOf(incidents, id)), [incidents]);

  return (
    <>
      <PeriodBar
        date={date}
        onChange={(next) => {
          if (next === date) return;
          setDate(next);
          change({ levels: [ALL] });
        }}
      />
      <TabBar
        titles={types.map(({ title }, index) => `${title} (${loaded.state === 'ready' ? counts[index] : '–'})`)}
        shown={types.findIndex(({ id }) => id === filter.type)}
        onTurn={(index) => change({ type: types[index]?.id })}
      />
      <FilterBar incidents={incidents} filter={filter} onChange={change} />
      <LoadedList
        loaded={loaded.state === 'ready' ? { ...loaded, data } : loaded}
        skeleton={skeletons}
        empty={{ picture: 'ic_empty_problem', text: 'Xin chúc mừng,\nnhà xe của bạn không gặp sự cố nào!' }}
      >
        {(list) => (
          <FlashList {...list} contentContainerStyle={styles.list} keyExtractor={keyOf} renderItem={renderItem} />
        )}
      </LoadedList>
    </>
  );
}

const styles = StyleSheet.create({ list: { paddingBottom: 15 } });
