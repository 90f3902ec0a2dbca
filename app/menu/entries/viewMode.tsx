import { StyleSheet, View } from 'react-native';
import { DialogAlertHolder, Toast } from '@/core/dialogs';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { KWBHelper } from '@/data/session';
import { saveSettings } from '@/data/settings';
import { KWBButton, KWBIcon, KWBText } from '@/ui';

/** "SYNCED": the whole company works with its secondary data only. */
const isSynced = () => AppSession.systemConfig.viewMode?.mode === 'SYNCED';

/** Everybody starts afresh with the other data, whoever switches them first. */
async function switchMode(mode: 'RAW' | 'SYNCED') {
  const data_view_mode = JSON.stringify({ mode });
  if (!(await saveSettings('BOOKING_SHEET', () => ({ data_view_mode })))) return;
  Toast.show(strings('toast_setting_saved'));
  KWBHelper.resetApplication();
}

function Question({ wasSynced }: { wasSynced: boolean }) {
  const close = DialogAlertHolder.dismiss;
  const confirm = () => {
    close();
    void switchMode(wasSynced ? 'RAW' : 'SYNCED');
  };
  return (
    <>
      <View style={styles.head}>
        <KWBIcon name="warning" size={25} color="#FF8200" />
        <KWBText as="title" style={styles.title}>
          {strings('title_alert_change_view_mode')}
        </KWBText>
        <KWBIcon name="close" size={25} accessibilityLabel={strings('button_close')} onPress={close} />
      </View>
      <KWBText as="text">
        {strings(wasSynced ? 'message_alert_change_view_mode_synced' : 'message_alert_change_view_mode_raw')}
      </KWBText>
      <View style={styles.buttons}>
        <KWBButton type="outline" title={strings('button_cancel')} onPress={close} />
        <KWBButton title={strings('button_confirm_view_mode')} onPress={confirm} />
      </View>
    </>
  );
}

/**
 * Asks whether the whole company shall go over to the other kind of data. What was asked is what is sent, whatever a
 * colleague has done meanwhile.
 */
export const askForViewMode = () =>
  DialogAlertHolder.alert('', '', [], { hideButtons: true, children: <Question wasSynced={isSynced()} /> });

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 15 },
  title: { flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 10, marginTop: 15 },
});
