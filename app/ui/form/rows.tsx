/*
 * Binds fields of a form to the controls that edit them. A row reads its value and refusal from
 * the form while it renders, and as an observer it draws again when one of them changes. What the
 * user enters goes back through `form.change`, which also applies `follow` and clears the refusals
 * of the changed fields. Choices take a detour: the row opens the shared list of the frame, and
 * the list's answer becomes the change.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { typedAmount } from '@/domain/payments';
import {
  ChoiceField,
  MoneyField,
  SwitchField,
  TextField,
  type ChoiceFieldProps,
  type MoneyFieldProps,
  type SwitchFieldProps,
  type TextFieldProps,
} from './fields';
import type { Form } from './form';
import { useFormFrame } from './frame';
import { nameIn, type ChoiceList, type ListItem } from './ListSheet';

/** The fields of a form that hold such a value. */
type FieldOf<Values, Value> = {
  /**
   * Fields of another type become `never` and drop out of the union: for `{ name: string; isOn:
   * boolean }` and `string`, only "name" is left.
   */
  [Name in keyof Values]-?: Values[Name] extends Value ? Name & string : never;
}[keyof Values];

export interface Bound<Values, Value> {
  form: Form<Values>;
  field: FieldOf<Values, Value>;
  next?: keyof Values & string;
}

export type Look<Props> = Omit<Props, 'name' | 'next' | 'error'>;

/**
 * Inside the component the form is a plain record; the cast behind `observer` gives callers the
 * check against their own fields.
 */
export type Texts = Record<string, string>;

/** A text of the form. It draws again when that text or its refusal changes. */
export const TextRow = observer(function TextRow({
  form,
  field,
  ...look
}: Bound<Texts, string> & Look<TextFieldProps>) {
  // `look` is spread last, so a prop given there replaces the one above it. A caller's own
  // `onChangeText` would keep the text from reaching the form.
  return (
    <TextField
      name={field}
      value={form.values[field]}
      error={form.errors[field]}
      onChangeText={(text) => form.change({ [field]: text })}
      {...look}
    />
  );
}) as <Values>(props: Bound<Values, string> & Look<TextFieldProps>) => ReactNode;

type MoneyLook = Look<Omit<MoneyFieldProps, 'amount'>>;

/** An amount of money, typed in thousands. */
export const MoneyRow = observer(function MoneyRow({
  form,
  field,
  ...look
}: Bound<Record<string, number>, number> & MoneyLook) {
  // A field without an amount counts as 0, for the display and for `typedAmount` alike.
  const amount = form.values[field] ?? 0;
  return (
    <MoneyField
      name={field}
      amount={amount}
      error={form.errors[field]}
      onChangeText={(text) => form.change({ [field]: typedAmount(text, amount) })}
      {...look}
    />
  );
}) as <Values>(props: Bound<Values, number> & MoneyLook) => ReactNode;

type SwitchLook = Omit<SwitchFieldProps, 'isOn' | 'onTurn' | 'frameRef'>;

/** A label and a switch. */
export const SwitchRow = observer(function SwitchRow({
  form,
  field,
  ...look
}: Bound<Record<string, boolean>, boolean> & SwitchLook) {
  // The frame measures the view behind this ref to scroll to a refused switch.
  return (
    <SwitchField
      frameRef={useFormFrame().rowOf(field)}
      isOn={form.values[field] ?? false}
      error={form.errors[field]}
      onTurn={(isOn) => form.change({ [field]: isOn })}
      {...look}
    />
  );
}) as <Values>(props: Bound<Values, boolean> & SwitchLook) => ReactNode;

/**
 * A field of several records gives the type of one record; an optional single one loses its
 * `undefined`.
 */
type ItemOf<Value> = Value extends readonly (infer Item)[] ? Item : NonNullable<Value>;

interface Choosing<Item> {
  list: ChoiceList<Item>;
}

interface ChoiceLook extends Look<Omit<ChoiceFieldProps, 'value'>> {
  /** Several names stand one below the other. */
  isColumn?: boolean;
}

type Choice = ListItem | readonly ListItem[] | undefined;

/**
 * An empty array still counts as several, `undefined` as a single choice. A field for several
 * records therefore has to open with `[]`, or it would receive one record only.
 */
const isSeveral = (choice: Choice): choice is readonly ListItem[] => Array.isArray(choice);

/** A record chosen from a list, or several of them. */
export const ChoiceRow = observer(function ChoiceRow({
  form,
  field,
  list,
  isColumn,
  onOpen,
  ...look
}: Bound<Record<string, Choice>, Choice> & Choosing<ListItem> & ChoiceLook) {
  const { lists } = useFormFrame();
  const choice = form.values[field];
  const picked = isSeveral(choice) ? choice : choice ? [choice] : [];
  return (
    <ChoiceField
      name={field}
      value={picked.map((item) => nameIn(list, item)).join(isColumn ? '\n' : ', ')}
      error={form.errors[field]}
      onOpen={() => {
        onOpen?.();
        // A single choice takes the first item, so an empty answer sets the field to `undefined`.
        lists.current?.open(list, picked, (items) => form.change({ [field]: isSeveral(choice) ? items : items[0] }));
      }}
      {...look}
    />
  );
}) as <Values, Name extends keyof Values & string>(
  props: { form: Form<Values>; field: Name } & Choosing<ItemOf<Values[Name]>> & ChoiceLook,
) => ReactNode;
