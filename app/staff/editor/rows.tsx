/*
 * Supplies the rows of which the staff form is built, each tied to a field of the editor's form.
 * Values are read from the form while drawing and changes go back through it, so the rows keep no
 * copies of their own. Most of the code joins the general form rows to this screen's usage events
 * and placeholders. The rows for places and for scope open the list of the surrounding form frame
 * themselves, and turn what was ticked into a change of the form.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { strings, type TextKey } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import type { Option, StaffValues } from '@/domain/staff';
import { ReadText } from '@/ui';
import {
  ChoiceField,
  ChoiceRow,
  DateRow,
  PasswordRow,
  SwitchField,
  TextRow,
  useFormFrame,
  type ChoiceList,
  type ChoiceFieldProps,
  type TextFieldProps,
} from '@/ui/form';
import type { AreaField, Areas } from './areas';
import { companyLists, type Editor } from './openEditor';

export const track = trackerOf('screen_employee_detail');

export interface EditorProps {
  editor: Editor;
  /** Nothing can be changed here. */
  isLocked: boolean;
}

/**
 * The names of the fields whose values fit the given type: each name is mapped to itself or to
 * never, and the lookup at the end makes a union of what is left. FieldOf<string> holds fullName
 * but not isActive, so a row cannot be tied to a field of the wrong kind. The -? keeps undefined
 * out of the union.
 */
type FieldOf<Value> = {
  [Name in keyof StaffValues]-?: StaffValues[Name] extends Value ? Name : never;
}[keyof StaffValues];

interface Texts {
  title: string;
  placeholder: string;
  /** What stands in an empty field that is only looked at. */
  unknown?: string;
}

const hint = ({ mode }: Editor, { placeholder, unknown }: Texts) =>
  mode === 'view' && unknown ? unknown : placeholder;

interface TypedProps
  extends EditorProps, Texts, Omit<TextFieldProps, 'name' | 'next' | 'title' | 'placeholder' | 'isLocked'> {
  field: FieldOf<string>;
  next?: keyof StaffValues;
  /** As the usage events call it. */
  name: string;
  isSecret?: boolean;
}

export const Typed = observer(function Typed({
  editor,
  title,
  placeholder,
  unknown,
  name,
  isSecret,
  ...row
}: TypedProps) {
  // The type arguments exist for the compiler alone, so this is the same component at each drawing
  // and the input keeps its focus.
  const Row = isSecret ? PasswordRow<StaffValues> : TextRow<StaffValues>;
  // Locked text is shown as reading text, but a secret is left to its own row. An empty value
  // gives no such text, so that the placeholder can appear.
  const read = row.isLocked && !isSecret ? editor.form.values[row.field] : '';
  return (
    <Row
      form={editor.form}
      title={title}
      placeholder={hint(editor, { title, placeholder, unknown })}
      onFocus={() => track(`focus_input_${name}`)}
      renderInput={read ? <ReadText isLocked text={read} /> : undefined}
      {...row}
    />
  );
});

interface DatedProps extends EditorProps, Texts, Pick<ChoiceFieldProps, 'style'> {
  field: FieldOf<string>;
  name: string;
  sheet: TextKey;
  latest?: string;
}

export const Dated = observer(function Dated({ editor, title, placeholder, unknown, name, sheet, ...row }: DatedProps) {
  return (
    <DateRow<StaffValues>
      form={editor.form}
      title={title}
      placeholder={hint(editor, { title, placeholder, unknown })}
      sheetTitle={strings(sheet)}
      onOpen={() => track(`click_item_${name}`)}
      {...row}
    />
  );
});

interface ChosenProps extends EditorProps, Texts, Pick<ChoiceFieldProps, 'style' | 'isRequired'> {
  field: FieldOf<Option | undefined> | FieldOf<readonly Option[]>;
  name: string;
  list: ChoiceList<Option>;
}

export const Chosen = observer(function Chosen({
  editor,
  title,
  placeholder,
  unknown,
  name,
  field,
  ...row
}: ChosenProps) {
  return (
    <ChoiceRow
      form={editor.form}
      field={field}
      isColumn={!row.isLocked}
      title={title}
      placeholder={hint(editor, { title, placeholder, unknown })}
      onOpen={() => track(`click_item_${name}`)}
      {...row}
    />
  );
});

interface StateSwitchProps extends EditorProps {
  field: 'isWorking' | 'isActive';
  /** As the usage events call it. */
  name: string;
  on: TextKey;
  off: TextKey;
}

/** A switch that says what it stands on. */
export const StateSwitch = observer(function StateSwitch({
  editor: { form },
  isLocked,
  field,
  name,
  on,
  off,
}: StateSwitchProps) {
  const isOn = form.values[field];
  return (
    <View style={styles.wide}>
      <SwitchField
        isLast
        label={strings(isOn ? on : off)}
        isOn={isOn}
        isLocked={isLocked}
        onTurn={(turned) => {
          track(`click_button_show_hide_${name}`, turned);
          form.change({ [field]: turned });
        }}
      />
    </View>
  );
});

interface WithinProps extends EditorProps, Texts {
  field: AreaField;
  within: 'city' | 'district';
  sheet: TextKey;
  areas: Areas;
}

/** A district or ward: its list depends on what stands above it. */
export const Within = observer(function Within({
  editor,
  isLocked,
  field,
  within,
  sheet,
  areas,
  ...texts
}: WithinProps) {
  const { form } = editor;
  const { lists } = useFormFrame();
  const above = form.values[within]?.id;
  const chosen = form.values[field];
  // Of the record only the id is known; its name is in the list.
  useEffect(() => {
    // A list that is already known comes back without a request. If the read fails, opening the
    // row tries again.
    if (above) void areas.read(field, above);
  }, [areas, field, above]);
  // The lookup is observed, so the row is drawn again when the list arrives and the chosen id gets
  // its name; until then the name in the form stands in.
  const known = above ? areas.listOf(field, above) : undefined;
  async function open() {
    track(`click_item_${field}`);
    if (!above) return;
    // Asks with empty flags in place of the quiet ones that the effect uses by default.
    const options = await areas.read(field, above, {});
    // The city or district above may have changed during the wait. Opening the old list then would
    // allow a ward to be chosen from another district.
    if (!options || form.values[within]?.id !== above) return;
    lists.current?.open({ title: sheet, text: 'name', source: () => options }, chosen ? [chosen] : [], ([next]) =>
      form.change({ [field]: next }),
    );
  }
  return (
    <ChoiceField
      name={field}
      isLocked={isLocked || !above}
      title={texts.title}
      placeholder={texts.placeholder}
      value={chosen && (known?.find(({ id }) => id === chosen.id)?.name ?? chosen.name)}
      onOpen={() => void open()}
    />
  );
});

/**
 * Stands for all offices within the list alone. The form holds the offices themselves, so this id
 * has to be turned back before a change.
 */
const ALL = '0';
const isAll = (options: readonly Option[]) => options.some(({ id }) => id === ALL);
/**
 * Ids are compared as text, so "10" comes before "9".
 */
const byId = (a: Option, b: Option) => (a.id < b.id ? -1 : Number(a.id > b.id));

/** The offices for which an account may work. To choose none is to choose all. */
export const ScopeRow = observer(function ScopeRow({ editor: { form }, isLocked }: EditorProps) {
  const { lists } = useFormFrame();
  const { offices } = companyLists();
  const { scope } = form.values;
  const everywhere: Option = { id: ALL, name: strings('text_all_agents') };
  // With no offices loaded, every would be true of the empty list; the length check keeps that
  // from counting as the whole.
  const isWhole = offices.length > 0 && offices.every(({ id }) => scope.some((one) => one.id === id));
  const list: ChoiceList<Option> = {
    title: 'text_select_operable_scope',
    placeholder: 'text_placeholder_operable_scope',
    text: 'name',
    // Sorted as a copy, since sort works in place. The entry for all comes first and is why the
    // count is one higher: 3 offices make 4 entries.
    source: () => [everywhere, ...[...offices].sort(byId)],
    count: offices.length + 1,
    // To take one office out of all of them, "all" has to be taken out first.
    settle: (ticked) => (isAll(ticked) ? [everywhere] : ticked),
  };
  function open() {
    track('click_item_operableScopes');
    // When every office is in the scope, only the entry for all is ticked, and on the way back it
    // becomes the full list of offices. Ticking nothing leaves an empty scope, which the row also
    // shows as all.
    lists.current?.open(list, isWhole ? [everywhere] : scope, (ticked) =>
      form.change({ scope: isAll(ticked) ? offices : ticked }),
    );
  }
  const names = scope.map(({ name }) => name).join(isLocked ? ', ' : '\n');
  return (
    <ChoiceField
      name="scope"
      isLocked={isLocked}
      title={strings('input_operable_scope')}
      value={isWhole || scope.length === 0 ? everywhere.name : names}
      onOpen={open}
    />
  );
});

// The row has room of its own at its sides.
const styles = StyleSheet.create({ wide: { margin: -15 } });
