import { StyleSheet, View } from 'react-native';
import { Toast } from '@/core/dialogs';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { KWBHelper } from '@/data/session';
import { saveSettings } from '@/data/settings';
import { KWBIcon, KWBText } from '@/ui';
import { AnswerButton, QuestionHead, showQuestion } from '@/ui/dialog';

/** "SYNCED": the whole company works with its secondary data only. */
const isSynced = () => AppSession.systemConfig.viewMode?.mode === 'SYNCED';

/** Everybody starts afresh with the other data, whoever switches them first. */
async function switchMode(mode: 'RAW' | 'SYNCED') {
  const data_view_mode = JSON.stringify({ mode });
  if (!(await saveSettings('BOOKING_SHEET', () => ({ data_view_mode })))) return;
  Toast.show(strings('toast_setting_saved'));
  KWBHelper.resetApplication();
}

const Question = ({ wasSynced }: { wasSynced: boolean }) => (
  <View style={styles.question}>
    <QuestionHead icon={<KWBIcon name="warning" color="#FF8200" />} title={strings('title_alert_change_view_mode')} />
    <KWBText as="text">
      {strings(wasSynced ? 'message_alert_change_view_mode_synced' : 'message_alert_change_view_mode_raw')}
    </KWBText>
    <View style={styles.buttons}>
      <AnswerButton type="outline" title={strings('button_cancel')} />
      <AnswerButton
        title={strings('button_confirm_view_mode')}
        onPress={() => void switchMode(wasSynced ? 'RAW' : 'SYNCED')}
      />
    </View>
  </View>
);

/**
 * Asks whether the whole company shall go over to the other kind of data. What was asked is what is sent, whatever a
 * colleague has done meanwhile.
 */
export const askForViewMode = () => showQuestion(<Question wasSynced={isSynced()} />);

const styles = StyleSheet.create({
  question: { gap: 15 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 10 },
});
