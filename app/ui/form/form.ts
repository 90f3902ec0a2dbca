import { action, observable } from 'mobx';
import { useState } from 'react';
import { createFormFrame, type FormFrame } from './frame';
import { createSending, type Outcome } from './sending';

/** One text for each field that cannot be sent as it is. */
export type Errors<Values> = { readonly [Name in keyof Values]?: string };

export interface FormOptions<Values> {
  /** Every field as the form opens; those without a value too. */
  values: Values;
  /** What follows from a change, in the same step: a bus brings its crew. It may also correct the change itself. */
  follow?: (change: Partial<Values>, before: Values) => Partial<Values>;
  /** What is wrong with a field. All are asked, so that one press shows everything that is missing. */
  rules?: { readonly [Name in keyof Values]?: (values: Values) => string | undefined };
}

export interface Form<Values> {
  /** An observer that reads one of them draws again when that one changes. */
  readonly values: Readonly<Values>;
  readonly errors: Errors<Values>;
  /** What the user has changed since the form opened or was saved. */
  readonly changed: ReadonlySet<keyof Values>;
  /** What stood in these fields before; a colleague may have written something else meanwhile. */
  readonly seen: Readonly<Partial<Values>>;
  readonly isUnsaved: boolean;
  /** A request of this form is under way. */
  readonly isSending: boolean;
  /** The user changed something. */
  change(change: Partial<Values>): void;
  /** A load brought values. What the user has changed stays. */
  fill(loaded: Partial<Values>): void;
  /** The user was told what stands by now in the fields that they are changing. */
  see(told: Partial<Values>): void;
  /** These fields can no longer be changed: they hold what they are given, whatever the user did. */
  settle(values: Partial<Values>): void;
  /** Shows what is wrong, the first of it in view. */
  refuse(errors: Errors<Values>): void;
  /** What is wrong by now with these fields, or with all. Nothing is shown of it. */
  wrong(fields?: readonly (keyof Values)[]): Errors<Values>;
  /**
   * Asks the rules of these fields, or all, and shows what is wrong. A save asks all first; one that has read something
   * new asks again.
   */
  check(fields?: readonly (keyof Values)[]): boolean;
  /** Checks the form and hands its values to `write`. Whether the screen then closes is its own business. */
  save(write: (values: Values) => Promise<Outcome>): Promise<Outcome>;
  /** Another request of the form, which asks no rule. */
  send(work: () => Promise<Outcome>): Promise<Outcome>;
  readonly frame: FormFrame;
}

const namesOf = <Values extends object>(fields: { readonly [Name in keyof Values]?: unknown }) =>
  Object.keys(fields) as (keyof Values)[];

export function createForm<Values extends object>({ values, follow, rules = {} }: FormOptions<Values>): Form<Values> {
  const frame = createFormFrame();
  const sending = createSending();
  const now = observable(values, {}, { deep: false });
  const errors = observable<{ [Name in keyof Values]?: string }>({}, {}, { deep: false });
  const changed = observable.set<keyof Values>([], { deep: false });
  const seen: Partial<Values> = {};

  const put = action((next: Partial<Values>) => {
    Object.assign(now, next);
    namesOf<Values>(next).forEach((name) => delete errors[name]);
  });
  const markSaved = action((sent: Values) => {
    // What was typed while the answer was under way is not saved yet.
    [...changed].filter((name) => now[name] === sent[name]).forEach((name) => changed.delete(name));
    Object.assign(seen, sent);
  });
  const setErrors = action((next: Errors<Values>) => {
    // They may be the very ones that stand there.
    const kept = { ...next };
    namesOf<Values>(errors).forEach((name) => delete errors[name]);
    Object.assign(errors, kept);
  });

  const form: Form<Values> = {
    frame,
    values: now,
    errors,
    changed,
    seen,
    get isUnsaved() {
      return changed.size > 0;
    },
    get isSending() {
      return sending.isBusy;
    },
    change: action((change) => {
      const before = { ...now };
      const all = { ...change, ...follow?.(change, before) };
      put(all);
      namesOf<Values>(all).forEach((name) => {
        if (!changed.has(name)) seen[name] = before[name];
        changed.add(name);
      });
    }),
    fill(loaded) {
      const open = Object.entries(loaded).filter(([name]) => !changed.has(name as keyof Values));
      put(Object.fromEntries(open) as Partial<Values>);
    },
    see: (told) => void Object.assign(seen, told),
    settle: action((values) => {
      put(values);
      namesOf<Values>(values).forEach((name) => changed.delete(name));
    }),
    refuse(refused) {
      setErrors(refused);
      void frame.showRefusal(refused);
    },
    wrong(fields = namesOf<Values>(rules)) {
      const sent = { ...now };
      const found = fields.map((name) => [name, rules[name]?.(sent)] as const);
      return Object.fromEntries(found.filter(([, text]) => text)) as Errors<Values>;
    },
    check(fields) {
      const refused = form.wrong(fields);
      form.refuse(refused);
      return namesOf<Values>(refused).length === 0;
    },
    save(write) {
      return sending.send(async () => {
        const sent = { ...now };
        if (!form.check()) return 'invalid';
        const outcome = await write(sent);
        if (outcome === 'saved') markSaved(sent);
        return outcome;
      });
    },
    send: sending.send,
  };
  return form;
}

/** The form of a screen, opened once. */
export function useForm<Values extends object>(open: () => FormOptions<Values>): Form<Values> {
  const [form] = useState(() => createForm(open()));
  return form;
}
