/*
 * Puts together the page of the selected trip: categories, description, what the trip has been
 * given, note and the action bar. The typed fields and categories share one draft form, which is
 * filled from the trip, saved when an edit ends and given a last chance when the page is left.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { strings } from '@/core/texts';
import { TripStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import { isFixed, tripKey } from '@/domain/trips';
import type { TripTabProps } from '@/trip/tab';
import { EmptyState, KWBContainer } from '@/ui';
import { FormBody, useForm } from '@/ui/form';
import { PullToRefresh } from '@/ui/load';
import { useStable } from '@/ui/useStable';
import { ActionBar } from './ActionBar';
import { CategoryRow } from './CategoryRow';
import { draftOf, leaveDraft, saveDraft } from './draft';
import { GivenRows } from './GivenRows';
import { TypedRow } from './texts';

/** Follows the store by itself, so that a reload draws nothing else anew. */
const Pull = observer(function Pull(props: object) {
  return <PullToRefresh {...props} refreshing={TripStore.refreshing} onRefresh={() => void TripStore.reload()} />;
});

const PartForm = observer(function PartForm({ trip, getDefaultParam }: TripTabProps & { trip: TripRecord }) {
  // The function gives the form its first values; later versions of the trip come in through the
  // effect below, which fills the form again whenever the record is replaced.
  const form = useForm(() => ({ values: draftOf(trip) }));
  useEffect(() => form.fill(draftOf(trip)), [form, trip]);
  const leave = useStable(() => leaveDraft(trip, form));
  // The effect returns leave instead of calling it, which makes it the cleanup. It has to keep its
  // identity between renders, or the cleanup would also run while the page is still open.
  useEffect(() => leave, [leave]);
  const save = useStable(() => void saveDraft(trip, form));
  return (
    <KWBContainer>
      <FormBody form={form} refreshControl={<Pull />}>
        <CategoryRow form={form} isStill={isFixed(trip)} save={save} />
        <TypedRow form={form} field="description" save={save} />
        <GivenRows trip={trip} limits={getDefaultParam} />
        <TypedRow form={form} field="note" save={save} />
      </FormBody>
      <ActionBar trip={trip} />
    </KWBContainer>
  );
});

/** With what the trip runs, and what can be done with it. Each trip has a page of its own. */
export default observer(function TripPart(props: TripTabProps) {
  const { target } = TripStore;
  if (!target) return <EmptyState text={strings('text_no_departure')} />;
  // Another key makes React drop the old form and mount a new one. The old one thus leaves with
  // its own trip and draft, and no typed text carries over to the next trip.
  return <PartForm key={tripKey(target)} trip={target} {...props} />;
});
