import { useEffect, useState } from 'react';
import { biometrics, type BiometricSensor } from '@/platform/biometrics';
import { Toast } from '@/core/dialogs';
import { keyStore } from '@/core/session';
import { strings } from '@/core/texts';
import { SwitchField } from '@/ui/form';

const KEY = '@biometric_trigger';

/** Whether the device's sensor may sign the user in. Only who it knows can switch that on. */
export function BiometricSwitch() {
  const [sensor, setSensor] = useState<BiometricSensor>();
  const [isOn, setOn] = useState(() => keyStore.get(KEY) === 'true');
  useEffect(() => void biometrics.sensor().then(setSensor), []);
  if (!sensor?.available || !sensor.type) return null;

  const store = (isWanted: boolean) => {
    keyStore.set({ [KEY]: String(isWanted) });
    setOn(isWanted);
  };
  async function turn(isWanted: boolean) {
    if (!isWanted) {
      store(false);
      return;
    }
    const outcome = await biometrics.prompt(strings('text_processing_biometric'), strings('button_cancel'));
    if (outcome === 'recognised') store(true);
    else if (outcome !== 'failed') Toast.show(strings('toast_processing_biometric'));
  }
  return (
    <SwitchField
      {...(sensor.type === 'face' ? { picture: 'ic_face_id' } : { icon: 'finger-print-outline' })}
      label={strings('text_processing_biometric')}
      isOn={isOn}
      onTurn={(isWanted) => void turn(isWanted)}
    />
  );
}
