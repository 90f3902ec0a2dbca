import { Keyboard } from 'react-native';
import { biometrics } from '@/platform/biometrics';
import { Toast } from '@/core/dialogs';
import type { Credential } from '@/core/session';
import { strings } from '@/core/texts';
import { KWBIcon, KWBImage, KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles, helpers, useScheme } from '@/ui/theme';
import type { Remembered } from './remembered';
import { track } from './track';

interface BiometricRowProps {
  known: Remembered;
  onRecognised: (credential: Credential) => void;
}

/** Signs in whoever did so last on this device, where its sensor can tell that it is them. */
export function BiometricRow({ known: { username, credential, sensor }, onRecognised }: BiometricRowProps) {
  const link = helpers('link', useScheme());
  if (credential?.username !== username || !sensor?.available || !sensor.type) return null;

  async function prompt() {
    Keyboard.dismiss();
    track('click_button_login_with_biometric');
    const outcome = await biometrics.prompt(strings('text_processing_biometric'), strings('button_cancel'));
    if (outcome === 'recognised' && credential) onRecognised(credential);
    if (outcome === 'refused') Toast.show(strings('toast_processing_biometric'));
  }

  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      style={[appStyles.row, { alignSelf: 'center', padding: 15, marginTop: 10 }]}
      onPress={() => void prompt()}
    >
      {sensor.type === 'face' ? (
        <KWBImage source="ic_face_id" style={{ width: 25, height: 25 }} tintColor={link} />
      ) : (
        <KWBIcon type="ionicon" name="finger-print-outline" size={25} color={link} />
      )}
      <KWBText define="label" style={[appStyles.text, { marginLeft: 10 }]}>
        {strings('button_login_with_biometric')}
      </KWBText>
    </KWBTouchableOpacity>
  );
}
