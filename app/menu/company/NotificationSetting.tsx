import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { readSettings, saveSettings } from '@/data/settings';
import { SessionStore } from '@/data/stores';
import { isReminded, remindersBody, remindersOf, turnRoute, type Reminders } from '@/domain/settings';
import { KWBView } from '@/ui';
import { SwitchField, SwitchRow, type Form } from '@/ui/form';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles } from '@/ui/theme';
import { CountRow } from './CountRow';
import { SettingGroup, SettingsPage } from './SettingsPage';
import { useSettings } from './useSettings';

const wholeNumber = (text: string) => (/^\d+$/.test(text) ? undefined : '* Chỉ cho phép nhập số nguyên');

function open() {
  const routes = SessionStore.routes.map(({ id, name }) => ({ id, name }));
  const listed = routes.map(({ id }) => id);
  return {
    routes,
    values: remindersOf(AppSession.systemConfig.notificationConfig),
    rules: {
      vehicleManagementBeforeRegistryDeadline: (values: Reminders) =>
        wholeNumber(values.vehicleManagementBeforeRegistryDeadline),
      vehicleManagementBeforeMaintenanceTime: (values: Reminders) =>
        wholeNumber(values.vehicleManagementBeforeMaintenanceTime),
    },
    loads: [
      async () => {
        const stored = await readSettings('NOTI');
        return stored && remindersOf(stored);
      },
    ],
    write: (changed: Partial<Reminders>) => saveSettings('NOTI', (stored) => remindersBody(stored, changed, listed)),
    toast: 'Lưu cấu hình thành công',
  };
}

interface ReminderProps {
  form: Form<Reminders>;
  label: string;
  turns: 'isVehicleManagementRegistry' | 'isVehicleManagementMaintenance';
  counts: 'vehicleManagementBeforeRegistryDeadline' | 'vehicleManagementBeforeMaintenanceTime';
  isLast?: boolean;
}

/** Whether staff are reminded, and how many days ahead. */
const Reminder = ({ form, label, turns, counts, isLast }: ReminderProps) => (
  <KWBView define="divider" style={!isLast && appStyles.divider}>
    <SwitchRow form={form} field={turns} label={label} isLast />
    <View style={styles.days}>
      <CountRow form={form} field={counts} label={label} unit="ngày" />
    </View>
  </KWBView>
);

interface RoutesProps {
  form: Form<Reminders>;
  routes: readonly { id: string; name: string }[];
}

const Routes = observer(function Routes({ form, routes }: RoutesProps) {
  const { tripsReminder } = form.values;
  const listed = routes.map(({ id }) => id);
  return routes.map(({ id, name }, place) => (
    <SwitchField
      key={id}
      label={name}
      isOn={isReminded(tripsReminder, id)}
      onTurn={() => form.change({ tripsReminder: turnRoute(tripsReminder, id, listed) })}
      isLast={place === routes.length - 1}
    />
  ));
});

/** What the company's staff are reminded of. */
export default function NotificationSetting({ navigation, route }: ScreenProps) {
  useScreen<'NotificationSetting'>({ navigation, route });
  const { form, save, options } = useSettings(navigation, open);
  return (
    <SettingsPage form={form} onSave={() => void save()}>
      <SettingGroup
        title={strings('text_vehicle_management')}
        note="Chỉ áp dụng với tài khoản nhân viên có quyền quản lý xe"
      >
        <Reminder
          form={form}
          label={strings('action_remind_register_vehicle')}
          turns="isVehicleManagementRegistry"
          counts="vehicleManagementBeforeRegistryDeadline"
        />
        <Reminder
          form={form}
          label={strings('action_remind_maintain_vehicle')}
          turns="isVehicleManagementMaintenance"
          counts="vehicleManagementBeforeMaintenanceTime"
          isLast
        />
      </SettingGroup>
      <SettingGroup
        title={strings('text_vehicle_operation')}
        note="Chọn tuyến đường cần thông báo gán xe, tài xế, phụ xe"
      >
        {options.routes.length > 0 && <Routes form={form} routes={options.routes} />}
      </SettingGroup>
    </SettingsPage>
  );
}

const styles = StyleSheet.create({ days: { paddingHorizontal: 15, paddingBottom: 15 } });
