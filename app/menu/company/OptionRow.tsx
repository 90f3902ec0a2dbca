import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { remoteText, type TextKey } from '@/core/texts';
import { SettingRow, useFormFrame, type Form } from '@/ui/form';

/** No key of a text has a blank in it. */
type FixedText = `${string} ${string}`;

/** The values of a choice, each with its text. */
export type Options<Value> = readonly (readonly [value: Value, text: TextKey | FixedText])[];

interface OptionRowProps<Value> {
  form: Form<Record<string, Value | undefined>>;
  field: string;
  options: Options<Value>;
  /** Not all may be on offer; a former choice still shows. */
  offers?: (value: Value) => boolean;
  onOpen?: () => void;
  label: string;
  /** Stands at the end of the row and is no part of the choice. */
  control?: ReactNode;
  isLast?: boolean;
}

/** A setting that is chosen from a few. */
export const OptionRow = observer(function OptionRow({
  form,
  field,
  options,
  offers = () => true,
  onOpen,
  ...row
}: OptionRowProps<string | number | boolean>) {
  const { lists, rowOf } = useFormFrame();
  const choices = options.map(([value, key]) => ({ id: String(value), value, text: remoteText(key) }));
  const chosen = choices.filter(({ value }) => value === form.values[field]);
  function open() {
    onOpen?.();
    const source = () => choices.filter(({ value }) => offers(value));
    lists.current?.open({ title: () => '', source, text: 'text', isShort: true }, chosen, ([picked]) =>
      form.change({ [field]: picked?.value }),
    );
  }
  return <SettingRow frameRef={rowOf(field)} subtitle={chosen[0]?.text} onPress={open} {...row} />;
}) as <Values, Name extends keyof Values & string>(
  props: Omit<OptionRowProps<unknown>, 'form' | 'field' | 'options' | 'offers'> & {
    form: Form<Values>;
    field: Name;
    options: Options<NonNullable<Values[Name]>>;
    offers?: (value: NonNullable<Values[Name]>) => boolean;
  },
) => ReactNode;
