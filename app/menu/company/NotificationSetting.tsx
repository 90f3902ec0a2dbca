/*
 * Builds the form in which a company sets its vehicle reminders and picks the routes to be
 * notified about. open gathers the routes, starting values, rules, load and write, and useSettings
 * turns them into the form, the save function and the options that the page draws from. A Reminder
 * pairs a switch with a number of days, while a route has a switch alone. Starting and loaded
 * values both go through remindersOf with the same route ids, so a load can replace what the form
 * began with.
 */
import { StyleSheet, View } from 'react-native';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { readSettings, saveReminders } from '@/data/settings';
import { SessionStore } from '@/data/stores';
import { remindersOf, routeField, type Reminders } from '@/domain/settings';
import { KWBView } from '@/ui';
import { SwitchRow, useFormFrame, type Form } from '@/ui/form';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { appStyles } from '@/ui/theme';
import { CountRow } from './CountRow';
import { SettingGroup, SettingsPage } from './SettingsPage';
import { useSettings } from './useSettings';

/**
 * Takes digits only: '7' and '007' pass, while '', '-1', '1.5' and ' 7' give the message.
 * Undefined means that nothing is wrong.
 */
const wholeNumber = (text: string) => (/^\d+$/.test(text) ? undefined : '* Chỉ cho phép nhập số nguyên');

function open() {
  const routes = SessionStore.routes.map(({ id, name }) => ({ id, name }));
  // Both calls of remindersOf below use this one list, which comes from the same routes that the
  // page draws its switches for.
  const listed = routes.map(({ id }) => id);
  return {
    routes,
    values: remindersOf(AppSession.systemConfig.notificationConfig, listed),
    rules: {
      // A rule bears the name of the field it checks. The count is checked whether or not the
      // switch beside it is on, so an emptied count is wrong even for a reminder that is turned
      // off.
      vehicleManagementBeforeRegistryDeadline: (values: Reminders) =>
        wholeNumber(values.vehicleManagementBeforeRegistryDeadline),
      vehicleManagementBeforeMaintenanceTime: (values: Reminders) =>
        wholeNumber(values.vehicleManagementBeforeMaintenanceTime),
    },
    loads: [
      async () => {
        // If nothing was read, that result is handed on as it is, and remindersOf runs only on
        // settings that are there.
        const stored = await readSettings('NOTI');
        return stored && remindersOf(stored, listed);
      },
    ],
    write: saveReminders,
    toast: 'Lưu cấu hình thành công',
  };
}

interface ReminderProps {
  form: Form<Reminders>;
  label: string;
  turns: 'isVehicleManagementRegistry' | 'isVehicleManagementMaintenance';
  /**
   * Besides naming the value, this is the name under which the whole row, switch included, is
   * registered with the form's frame.
   */
  counts: 'vehicleManagementBeforeRegistryDeadline' | 'vehicleManagementBeforeMaintenanceTime';
  isLast?: boolean;
}

/** Whether staff are reminded, and how many days ahead. */
const Reminder = ({ form, label, turns, counts, isLast }: ReminderProps) => (
  <KWBView ref={useFormFrame().rowOf(counts)} define="divider" style={!isLast && appStyles.divider}>
    <SwitchRow form={form} field={turns} label={label} isLast />
    <View style={styles.days}>
      <CountRow form={form} field={counts} label={label} unit="ngày" isFramed />
    </View>
  </KWBView>
);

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
        {options.routes.length > 0 &&
          options.routes.map(({ id, name }, place) => (
            <SwitchRow
              key={id}
              form={form}
              field={routeField(id)}
              label={name}
              isLast={place === options.routes.length - 1}
            />
          ))}
      </SettingGroup>
    </SettingsPage>
  );
}

const styles = StyleSheet.create({ days: { paddingHorizontal: 15, paddingBottom: 15 } });
