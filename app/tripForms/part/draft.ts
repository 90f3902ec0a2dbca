import { when } from 'mobx';
import { Toast } from '@/core/dialogs';
import { strings } from '@/core/texts';
import { writeTrip } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import { isFixed } from '@/domain/trips';
import type { Form } from '@/ui/form';
import { besideColleagues } from '../beside';
import { outcomeOf } from '../forms/fleet';
import { categoriesOf, type Category } from '../forms/values';

/** What is changed on the page itself. It stays there until it is sent. */
export interface Draft {
  categories: readonly Category[];
  description: string;
  note: string;
}

export const draftOf = (trip: TripRecord): Draft => ({
  categories: categoriesOf(trip),
  description: trip.description,
  note: trip.note,
});

/** All three are written together; what the user left alone goes back as the trip has it now. */
export function draftFields(draft: Draft, changed: ReadonlySet<keyof Draft>, now: TripRecord) {
  const { description, note } = now;
  const categories = changed.has('categories') && !isFixed(now) ? draft.categories : categoriesOf(now);
  return {
    status_info: now.infoStatus,
    is_customer_trip: categories.includes(0) ? 1 : 0,
    is_commodity_trip: categories.includes(1) ? 1 : 0,
    description: changed.has('description') ? draft.description : description,
    note: changed.has('note') ? draft.note : note,
  };
}

const readers = { description: (draft: Draft) => draft.description, note: (draft: Draft) => draft.note };

async function write(trip: TripRecord, form: Form<Draft>, draft: Draft, changed: ReadonlySet<keyof Draft>) {
  const { isSeen, tell } = besideColleagues(form, draft, readers);
  const outcome = await writeTrip(trip, (now) => draftFields(draft, changed, now), {
    isStillDue: (now) => isSeen(draftOf(now)),
    tellOutdated: (now) => tell(draftOf(now)),
  });
  return outcomeOf(outcome);
}

/** An edit has ended. One that ends while another is under way waits for it. */
export async function saveDraft(trip: TripRecord, form: Form<Draft>) {
  await when(() => !form.isSending);
  if (form.values.categories.length === 0) {
    Toast.show(strings('error_empty_categories'));
    return;
  }
  const changed = new Set(form.changed);
  await form.save((draft) => write(trip, form, draft, changed));
}

/** The page goes on to another trip or closes: typed texts still reach their own trip, anything else is dropped. */
export function leaveDraft(trip: TripRecord, form: Form<Draft>) {
  const typed = (['description', 'note'] as const).filter((name) => form.changed.has(name));
  if (typed.length > 0) void write(trip, form, { ...form.values }, new Set(typed));
}
