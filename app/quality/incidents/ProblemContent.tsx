/*
 * Reads the incidents of a half month and narrows them on the device. `ProblemContent` holds the
 * day and the load, `Narrowed` the filter: a new day goes up through `onChangeDate` and comes back
 * with other data, while a change of filter needs no reading.
 */
import { observer } from 'mobx-react-lite';
import { useDeferredValue, useMemo, useState } from 'react';
import type { ParamOf } from '@/core/navigation';
import { readIncidents } from '@/data/quality';
import { getPeriod } from '@/domain/dates';
import { ALL, ALL_TYPES, countOf, incidentTypes, type Incident, type IncidentFilter } from '@/domain/quality';
import { useChosenDay } from '@/trip/day';
import { useLoad, type Loaded } from '@/ui/load';
import { TabBar } from '@/ui/tabs';
import { useStable } from '@/ui/useStable';
import { FilterBar } from './FilterBar';
import { PeriodBar } from './PeriodBar';
import { ProblemList } from './ProblemList';

/**
 * Titles, the shown tab and the index a turn reports all refer to the order of this array.
 */
const types = [{ id: ALL_TYPES, title: 'Tất cả' }, ...incidentTypes];

/**
 * One shared array, compared by identity: it tells incidents not yet there, titled (–), from a
 * reply without any, titled (0).
 */
const nothing: readonly Incident[] = [];

interface NarrowedProps {
  date: string;
  onChangeDate: (date: string) => void;
  loaded: Loaded<readonly Incident[]>;
  /** The type that is chosen at first. */
  metric: string | undefined;
}

/** Narrows the incidents by type, route and severity. A chip answers the finger at once, the list a moment later. */
function Narrowed({ date, onChangeDate, loaded, metric }: NarrowedProps) {
  // `||` also sends an empty metric to the tab of all types.
  const [filter, setFilter] = useState<IncidentFilter>({
    type: metric || ALL_TYPES,
    routes: [],
    levels: [ALL],
    order: '',
  });
  // Right after a press this is still the former object, so the memoized list can be skipped until
  // the deferred render.
  const wanted = useDeferredValue(filter);
  // Merges into the latest state, so two changes before one render both count.
  const change = useStable((changes: Partial<IncidentFilter>) => setFilter((before) => ({ ...before, ...changes })));
  const turn = useStable((next: string) => {
    if (next === date) return;
    onChangeDate(next);
    // Another half month may offer other severities, so these go back to `ALL`; type, routes and
    // order stay.
    change({ levels: [ALL] });
  });
  const incidents = loaded.data ?? nothing;
  // Routes and severities are left out of the counts, so a tab may promise more than the list
  // shows.
  const titles = useMemo(
    () => types.map(({ id, title }) => `${title} (${incidents === nothing ? '–' : countOf(incidents, id)})`),
    [incidents],
  );
  return (
    <>
      <PeriodBar date={date} onChange={turn} />
      <TabBar
        titles={titles}
        shown={types.findIndex(({ id }) => id === filter.type)}
        onTurn={(index) => change({ type: types[index]?.id })}
      />
      <FilterBar {...filter} type={wanted.type} incidents={incidents} onChange={change} />
      <ProblemList loaded={loaded} filter={wanted} />
    </>
  );
}

/** The incidents of half a month. */
export const ProblemContent = observer(function ProblemContent({ date: opened, metric }: ParamOf<'Problem'>) {
  const [date, setDate] = useChosenDay(opened);
  const { fromDate, toDate } = getPeriod(date);
  const loaded = useLoad(date, () => readIncidents(fromDate, toDate));
  return <Narrowed date={date} onChangeDate={setDate} loaded={loaded} metric={metric} />;
});
