import { SettingRow, SwitchField } from '@/ui/form';
import { Held } from './Held';
import { LONG_NAME, type Sample } from './sample';

const noPress = () => undefined;
const yes: boolean = true;

/** Rows of the screens that hold settings. */
export const settingSamples: Record<string, Sample> = {
  SettingRow: {
    pressed: <SettingRow label="Thứ tự danh sách" subtitle={LONG_NAME} onPress={noPress} />,
    icon: <SettingRow icon="print-outline" label="Máy in" onPress={noPress} />,
    error: <SettingRow label="Tự thêm đầu số" subtitle="171" error="Bắt buộc nhập" onPress={noPress} isLast />,
  },
  SwitchRow: {
    off: <Held initial={false}>{(isOn, set) => <SwitchField label="Hẹn giờ" isOn={isOn} onTurn={set} />}</Held>,
    on: (
      <Held initial={yes}>
        {(isOn, set) => <SwitchField label={LONG_NAME} subtitle="Tuyến" isOn={isOn} onTurn={set} />}
      </Held>
    ),
    pressed: (
      <Held initial={yes}>
        {(isOn, set) => <SwitchField label="Ghế" subtitle={LONG_NAME} onPress={noPress} isOn={isOn} onTurn={set} />}
      </Held>
    ),
    locked: <SwitchField label="Báo cáo doanh thu" isOn isLocked onTurn={noPress} isLast />,
  },
};
