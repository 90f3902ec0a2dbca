import { observer } from 'mobx-react-lite';
import { DialogAlertHolder } from '@/core/dialogs';
import { strings } from '@/core/texts';
import type { DriverApp } from '@/domain/settings';
import { KWBTextInput } from '@/ui';
import { SettingRow, Toggle, useFormFrame, type Form } from '@/ui/form';

interface PrefixProps {
  form: Form<DriverApp>;
}

const PrefixInput = observer(function PrefixInput({ form }: PrefixProps) {
  return (
    <KWBTextInput
      autoFocus
      keyboardType="number-pad"
      aria-label={strings('text_auto_add_phone_prefix')}
      value={form.values.phonePrefix}
      error={form.errors.phonePrefix}
      onChangeText={(phonePrefix) => form.change({ phonePrefix })}
    />
  );
});

/** What is typed stays, however the dialog is closed. */
const askForPrefix = (form: Form<DriverApp>) =>
  DialogAlertHolder.alert('', strings('text_auto_phone_prefix'), [], {
    hideButtons: true,
    children: <PrefixInput form={form} />,
  });

/** Puts digits before the phone numbers that drivers call. */
export const PrefixRow = observer(function PrefixRow({ form }: PrefixProps) {
  const { values, errors, changed } = form;
  const isOn = values.AUTOMATIC_ADD_PREFIX_TO_PHONE;
  const label = strings('text_auto_add_phone_prefix');
  const turn = () => {
    const wasStored = !values.missing.includes('AUTOMATIC_ADD_PREFIX_TO_PHONE');
    if (!isOn && (wasStored || changed.has('AUTOMATIC_ADD_PREFIX_TO_PHONE'))) askForPrefix(form);
    form.change({ AUTOMATIC_ADD_PREFIX_TO_PHONE: !isOn });
  };
  const openDialog = () => {
    form.change({ AUTOMATIC_ADD_PREFIX_TO_PHONE: true });
    askForPrefix(form);
  };
  return (
    <SettingRow
      frameRef={useFormFrame().rowOf('phonePrefix')}
      label={label}
      subtitle={values.phonePrefix}
      error={errors.phonePrefix}
      onPress={isOn ? openDialog : undefined}
      control={<Toggle label={label} isOn={isOn} onTurn={turn} />}
    />
  );
});
