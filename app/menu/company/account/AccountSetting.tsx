import { strings } from '@/core/texts';
import { SwitchRow } from '@/ui/form';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { SettingGroup, SettingsPage } from '../SettingsPage';
import { useSettings } from '../useSettings';
import { openAccount } from './accountForm';
import { InspectionGroups } from './InspectionGroups';

/** Who may sign in from a new device, and how often buses are inspected on their way. */
export default function AccountSetting({ navigation, route }: ScreenProps) {
  useScreen<'AccountSetting'>({ navigation, route });
  const { form, save } = useSettings(navigation, openAccount);
  return (
    <SettingsPage form={form} onSave={() => void save()}>
      <SettingGroup>
        <SwitchRow form={form} field="checkDeviceLogin" label={strings('action_browse_new_login_device')} isLast />
      </SettingGroup>
      <InspectionGroups form={form} />
    </SettingsPage>
  );
}
