/*
 * Joins the trip forms to the stores and to the results of writing a trip.
 */
import { MemberStore, TemplateStore, VehicleStore } from '@/data/stores';
import type { TripOutcome } from '@/data/trips';
import type { FormOptions, Outcome } from '@/ui/form';
import type { FormLook } from './looks';
import { rulesFor } from './rules';
import { followBus, type Fleet, type TripValues } from './values';

/**
 * Reads the stores at each call, so callers should ask again instead of keeping a result.
 */
export const fleetNow = (): Fleet => ({
  templates: TemplateStore.templates,
  vehicles: VehicleStore.vehicles,
  members: MemberStore.members,
});

export const optionsFor = (values: TripValues, look: FormLook): FormOptions<TripValues> => ({
  values,
  rules: rulesFor(look),
  // The fleet is fetched per change, so lists that load after the form has opened still count.
  follow: (change, before) => followBus(change, before, fleetNow()),
});

const outcomes: Readonly<Record<TripOutcome, Outcome>> = {
  written: 'saved',
  refused: 'failed',
  unanswered: 'failed',
  outdated: 'refused',
  joined: 'refused',
};

/**
 * Of the five results only `written` closes the form as saved.
 */
export const outcomeOf = (written: TripOutcome): Outcome => outcomes[written];
