/*
 * Draws a table of booking fields with a toggle for showing each one and, for some, a toggle for
 * requiring it. The rows come from a fixed list that ties a title to the flags of the driver form,
 * and each toggle writes its flag straight into that form. Nothing is saved here, since that is
 * left to the page that owns the form.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { strings, type TextKey } from '@/core/texts';
import type { DriverApp, DriverFlag } from '@/domain/settings';
import { KWBText, KWBView } from '@/ui';
import { Toggle, type Form } from '@/ui/form';
import { appStyles, useColors } from '@/ui/theme';

interface BookingField {
  title: TextKey;
  shows: DriverFlag;
  /**
   * Without it the last cell of the row stays empty but keeps its width, so the columns remain in
   * line.
   */
  requires?: DriverFlag;
}

/**
 * The order here is the order on the screen. The shows flag is also the React key of the row, so
 * two entries must not share one.
 */
const fields: readonly BookingField[] = [
  { title: 'text_customer_name', shows: 'DISPLAY_THE_GUEST_NAME_FIELD', requires: 'NAME_REQUIRED' },
  { title: 'text_phone_number', shows: 'DISPLAY_PHONE_NUMBER_FIELD', requires: 'PHONE_NUMBER_REQUIRED' },
  { title: 'text_surcharge', shows: 'ENTER_SURCHARGE' },
  { title: 'text_pick_up_surcharge', shows: 'ENTER_SURCHARGE_PICK_UP' },
  { title: 'text_drop_off_surcharge', shows: 'ENTER_SURCHARGE_DROP_OFF' },
  { title: 'text_discount', shows: 'ENTER_SALE' },
];

interface FieldRowProps extends BookingField {
  form: Form<DriverApp>;
}

const FieldRow = observer(function FieldRow({ form, title, shows, requires }: FieldRowProps) {
  const { badge } = useColors();
  // A flag listed in values.missing gets no toggle for requiring. The other ones are locked while
  // their field is hidden, but hiding changes the shows flag alone: with NAME_REQUIRED on, hiding
  // the name leaves that toggle on and locked, and it applies again once the name is shown.
  const { values } = form;
  // Goes into the labels of both toggles, which have no text of their own to tell them apart.
  const name = strings(title);
  return (
    <KWBView define="divider" style={[styles.row, appStyles.divider]}>
      <KWBText as="text" style={styles.name}>
        {name}
      </KWBText>
      <View style={styles.cell}>
        <Toggle
          label={`${name}: ${strings('text_show_or_hide')}`}
          isOn={values[shows]}
          onTurn={(isOn) => form.change({ [shows]: isOn })}
        />
      </View>
      <View style={styles.cell}>
        {requires && !values.missing.includes(requires) && (
          <Toggle
            label={`${name}: ${strings('text_required')}`}
            color={badge}
            isLocked={!values[shows]}
            isOn={values[requires]}
            onTurn={(isOn) => form.change({ [requires]: isOn })}
          />
        )}
      </View>
    </KWBView>
  );
});

/** What drivers fill in when they book, and what they have to. */
export function BookingFields({ form }: { form: Form<DriverApp> }) {
  // The heading uses the same row, name and cell styles as the rows below it. A change of the cell
  // width in one place only would push the headings off their columns.
  return (
    <>
      <KWBView define="divider" style={[styles.row, appStyles.divider]}>
        {(['text_field', 'text_show_or_hide', 'text_required'] as const).map((key, column) => (
          <KWBText key={key} as="subtext" style={column === 0 ? styles.name : [styles.cell, styles.heading]}>
            {strings(key)}
          </KWBText>
        ))}
      </KWBView>
      {fields.map((field) => (
        <FieldRow key={field.shows} form={form} {...field} />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: 15,
    paddingVertical: 8,
    gap: 8,
  },
  name: { flex: 1 },
  cell: { width: 64, alignItems: 'center' },
  heading: { textAlign: 'center' },
});
