/*
 * Filters the loaded incidents and shows them in a recycling list, with skeletons or a message in
 * its place when there is nothing to list. The handler, the renderer and the options stand at
 * module level, so they stay the same between renders and the memoized cards can be skipped.
 */
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { memo, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { KWBHandler } from '@/core/system';
import { shownIncidents, type Incident, type IncidentFilter } from '@/domain/quality';
import { LoadedList, withData, type Loaded } from '@/ui/load';
import { ProblemItem, ProblemSkeleton } from './ProblemItem';

const call = (phone: string) => void KWBHandler.dial(phone);
const renderItem = ({ item }: { item: Incident }) => <ProblemItem problem={item} onCall={call} />;
/** Another order moves incidents: none of them is to take the list along. */
const free = { disabled: true };
/**
 * The index keeps keys apart if an incident occurs twice: NX-1 at places 0 and 4 becomes NX-1-0
 * and NX-1-4.
 */
const keyOf = ({ key }: Incident, index: number) => `${key}-${index}`;

interface ProblemListProps {
  loaded: Loaded<readonly Incident[]>;
  filter: IncidentFilter;
}

/** The incidents that a filter leaves, from the first one on. */
export const ProblemList = memo(function ProblemList({ loaded, filter }: ProblemListProps) {
  const scroller = useRef<FlashListRef<Incident>>(null);
  // Filters are compared by identity, so an equal copy would scroll up too. With no list mounted
  // the ref is null and nothing happens.
  useEffect(() => scroller.current?.scrollToOffset({ offset: 0 }), [filter]);
  return (
    <LoadedList
      loaded={withData(loaded, (incidents) => shownIncidents(incidents, filter))}
      placeholder={<ProblemSkeleton />}
      empty={{ picture: 'ic_empty_problem', text: 'Xin chúc mừng,\nnhà xe của bạn không gặp sự cố nào!' }}
    >
      {(list) => (
        <FlashList
          ref={scroller}
          {...list}
          maintainVisibleContentPosition={free}
          contentContainerStyle={styles.list}
          keyExtractor={keyOf}
          renderItem={renderItem}
        />
      )}
    </LoadedList>
  );
});

const styles = StyleSheet.create({ list: { paddingBottom: 15 } });
