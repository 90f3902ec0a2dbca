/*
 * Builds the checks for a form from its look: each gets all the values and returns a message, or
 * undefined when the field is filled.
 */
import { strings, type TextKey } from '@/core/texts';
import type { FormOptions } from '@/ui/form';
import type { FormLook } from './looks';
import type { TripValues } from './values';

type Rules = NonNullable<FormOptions<TripValues>['rules']>;

const needs =
  (isThere: (values: TripValues) => boolean, refusal: TextKey) =>
  (values: TripValues): string | undefined =>
    isThere(values) ? undefined : strings(refusal);

/**
 * Either one is enough: a bus without a template passes, and so does a template without a bus.
 */
const hasSeats = ({ template, vehicle }: TripValues) => template !== undefined || vehicle !== undefined;

/** What cannot be sent, by the rows that the form has: nobody is refused for a field that is not there. */
export function rulesFor({ rows, time }: FormLook): Rules {
  const all: Rules = {
    date: needs(({ date }) => date !== '', 'error_empty_date_enhance'),
    route: needs(({ route }) => route !== undefined, 'error_empty_route'),
    time: needs((values) => values.time !== '', time.refusal),
    categories: needs(({ categories }) => categories.length > 0, 'error_empty_categories'),
    template: needs(hasSeats, 'error_empty_template'),
  };
  // For TripDetail, whose rows include neither date, route nor time, only the checks for
  // categories and template remain.
  return Object.fromEntries(Object.entries(all).filter(([name]) => rows.some((row) => row === name)));
}
