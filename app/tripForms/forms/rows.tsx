/*
 * Draws the rows of the trip forms and maps each row name of a look to its component in the table
 * at the end. The rows share one set of props: values are read from and changed in the form, the
 * look supplies wording and screen name, and the lists feed the choices. Most hand the form and a
 * field name to a generic row, while time and categories read and change the form themselves.
 * Presses and focus are tracked under the look's screen, so one row can serve several forms.
 */
import { observer } from 'mobx-react-lite';
import { useRef, type ComponentType } from 'react';
import { View } from 'react-native';
import { Toast } from '@/core/dialogs';
import { isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import { strings, type TextKey } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { calendarProps } from '@/data/control';
import { TripStore } from '@/data/stores';
import { KWBText, KWBTimePicker } from '@/ui';
import { ChoiceField, ChoiceRow, DateRow, TextRow, useFormFrame, type ChoiceList } from '@/ui/form';
import type { WheelSheetHandle } from '@/ui/pickers';
import { useColors } from '@/ui/theme';
import { isFixed } from '@/domain/trips';
import { Categories, toggled } from '../Categories';
import type { RowName } from './looks';
import { MoveOptions, MoveWarning } from './moveRows';
import type { RowProps } from './rowProps';
import type { Category, TripRoute } from './values';

/**
 * The field shows the value while the picker sits mounted beside it, opened through the ref. The
 * time enters the form only when the picker reports a pick, so opening the sheet changes nothing.
 */
const TimeRow = observer(function TimeRow({ form, look: { time, isNew, screen } }: RowProps) {
  const sheet = useRef<WheelSheetHandle>(null);
  function open() {
    trackerOf(screen)('click_item_time');
    sheet.current?.show({ title: strings(time.sheet) });
  }
  return (
    <>
      <ChoiceField
        name="time"
        isRequired={isNew}
        title={strings(time.title)}
        placeholder={strings(time.placeholder)}
        value={form.values.time}
        error={form.errors.time}
        onOpen={open}
      />
      <KWBTimePicker ref={sheet} value={form.values.time} onPicked={(picked) => form.change({ time: picked })} />
    </>
  );
});

const DepartureDate = observer(({ form, look: { screen } }: RowProps) => (
  <DateRow
    form={form}
    field="date"
    isRequired
    title={strings('input_date_enhance')}
    placeholder={strings('placeholder_date_enhance')}
    sheetTitle={strings('text_select_date_enhance')}
    days={calendarProps()}
    onOpen={() => trackerOf(screen)('click_item_date')}
  />
));

const routes: ChoiceList<TripRoute> = {
  title: 'text_select_route',
  placeholder: 'text_placeholder_route',
  text: 'name',
  // A function, so the routes are taken from the store when the list is asked for and not once
  // when the module loads, when the store may still be empty.
  source: () => TripStore.routes,
};

const RouteRow = ({ form, look: { screen } }: RowProps) => (
  <ChoiceRow
    form={form}
    field="route"
    list={routes}
    isRequired
    title={strings('input_route')}
    placeholder={strings('placeholder_route')}
    onOpen={() => trackerOf(screen)('click_item_route')}
  />
);

/**
 * A new trip has no record and is therefore never locked. For an existing one isFixed decides, and
 * the categories as well as template, bus and crew follow it; time, description and note do not.
 */
const isLocked = ({ trip }: RowProps) => trip !== undefined && isFixed(trip);

const CategoryRow = observer(function CategoryRow(props: RowProps) {
  const { form, look } = props;
  const { screen, hasTags } = look;
  const isStill = isLocked(props);
  const { rowOf } = useFormFrame();
  const { badge } = useColors();
  // The new choice is worked out from the form's present values by the helper that the trip page
  // uses too. It may end up empty; the rule for categories then supplies the error shown below.
  function toggle(category: Category) {
    form.change({ categories: toggled(form.values.categories, category) });
    trackerOf(screen)('click_item_category', category);
  }
  return (
    <View ref={rowOf('categories')} style={{ gap: 8 }}>
      <KWBText as="heading">
        {strings('input_category')}
        <KWBText style={{ color: badge }}> *</KWBText>
      </KWBText>
      <Categories
        chosen={form.values.categories}
        names={['text_category_ticket', 'text_category_cargo']}
        hasTags={hasTags}
        disabled={isStill}
        dimmed={isStill}
        onToggle={toggle}
      />
      {form.errors.categories !== undefined && (
        <KWBText as="error" role="alert">
          {form.errors.categories}
        </KWBText>
      )}
    </View>
  );
});

const DescriptionRow = ({ form, look: { screen, isNew, isLong } }: RowProps) => (
  <TextRow
    form={form}
    field="description"
    isLong={isLong}
    title={strings('input_description')}
    placeholder={strings('placeholder_description')}
    onFocus={() => trackerOf(screen)('focus_input_description')}
    onChangeText={(description) => {
      // Without the right the typed text never reaches the form's values, and a toast says why.
      // The check is made at each change of the text, so the field can still be focused and read.
      if (isNew || isGranted(Right.DESCRIBE_TRIP)) form.change({ description });
      else Toast.show(strings('error_assign_description'));
    }}
  />
);

const NoteRow = ({ form, look: { screen } }: RowProps) => {
  const { scroll } = useFormFrame();
  return (
    <TextRow
      form={form}
      field="note"
      isLong
      title={strings('input_note')}
      placeholder={strings('placeholder_note')}
      maxLength={256}
      onFocus={() => {
        trackerOf(screen)('focus_input_note');
        // The note is the last row in the looks that have one, so scrolling to the end brings it
        // into view. The optional call covers a scroll view that is not mounted yet.
        scroll.current?.scrollToEnd();
      }}
    />
  );
};

const titles = {
  template: ['input_template', 'placeholder_template'],
  vehicle: ['input_vehicle', 'placeholder_vehicle'],
  drivers: ['input_driver', 'placeholder_driver'],
  assistants: ['input_assistant', 'placeholder_assistant'],
} as const satisfies Record<string, readonly [TextKey, TextKey]>;

/**
 * Makes the component for one field. It has to be called while the module loads, as the table
 * below does: called during a render it would yield a new component type each time, and React
 * would mount the row afresh and lose its state.
 */
const given = (field: keyof typeof titles) =>
  function GivenRow(props: RowProps) {
    const { form, look, lists } = props;
    const [title, placeholder] = titles[field];
    const common = {
      form,
      isLocked: isLocked(props),
      title: strings(title),
      placeholder: strings(placeholder),
      // The event name is built from the field: 'vehicle' gives click_item_vehicle. Renaming a
      // field would therefore rename its event as well.
      onOpen: () => trackerOf(look.screen)(`click_item_${field}`),
    };
    // Each test narrows the field's type, so that a field and its list reach ChoiceRow as a
    // matching pair. What remains is drivers or assistants, and their lists are found under the
    // same names.
    if (field === 'template') return <ChoiceRow {...common} field={field} list={lists.template} />;
    if (field === 'vehicle') return <ChoiceRow {...common} field={field} list={lists.vehicle} />;
    return <ChoiceRow {...common} field={field} list={lists[field]} />;
  };

/**
 * The Record type demands a component for every RowName, so a name added to the looks without a
 * row here fails to compile.
 */
export const rows: Readonly<Record<RowName, ComponentType<RowProps>>> = {
  date: DepartureDate,
  route: RouteRow,
  time: TimeRow,
  categories: CategoryRow,
  description: DescriptionRow,
  template: given('template'),
  vehicle: given('vehicle'),
  drivers: given('drivers'),
  assistants: given('assistants'),
  note: NoteRow,
  along: MoveOptions,
  warning: MoveWarning,
};
