import { useEffect, useState } from 'react';
import { updates } from '@/platform/updates';
import { DialogAlertHolder, Toast } from '@/core/dialogs';
import { keyStore } from '@/core/session';
import { alertText, strings } from '@/core/texts';
import { events } from '@/data/events';
import { KWBSyncHandler } from '@/data/sync';
import { PrinterSettings } from '@/printing';
import { KWBContainer, KWBScrollView } from '@/ui';
import { SettingRow, SwitchField } from '@/ui/form';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { chosenScheme, chooseScheme } from '@/ui/theme/chosenScheme';
import { BiometricSwitch } from './BiometricSwitch';

function DarkMode() {
  const [isDark, setDark] = useState(() => chosenScheme() === 'dark');
  const turn = (isOn: boolean) => {
    chooseScheme(isOn ? 'dark' : 'light');
    setDark(isOn);
    DialogAlertHolder.alert(
      ...alertText('change_setting'),
      [{ text: strings('button_ok'), onPress: () => void updates.restart() }],
      { cancelable: false },
    );
  };
  return <SwitchField icon="color-palette-outline" label={strings('text_dark_mode')} isOn={isDark} onTurn={turn} />;
}

/** Everything that the device keeps of the company is read anew. It goes on with what it has until then. */
function readAnew() {
  keyStore.remove(['@app_sync_trigger']);
  void KWBSyncHandler.sync();
}

/** The preferences of this device. */
export default function Setting({ navigation, route }: ScreenProps) {
  useScreen<'Setting'>({ navigation, route });
  useEffect(() => events.on('SYNC_COMPLETE', () => Toast.show(strings('toast_synced'))), []);
  return (
    <KWBContainer>
      <KWBScrollView autoFocus={false}>
        <DarkMode />
        <BiometricSwitch />
        <PrinterSettings />
        <SettingRow icon="sync-circle-outline" label={strings('text_sync_data')} isLast onPress={readAnew} />
      </KWBScrollView>
    </KWBContainer>
  );
}
