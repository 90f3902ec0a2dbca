import { observer } from 'mobx-react-lite';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { saveSettings } from '@/data/settings';
import { KWBSync } from '@/data/sync';
import { bookingSheetBody, bookingSheetOf, type BookingSheet } from '@/domain/settings';
import { SwitchRow, Toggle, type Form } from '@/ui/form';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { OptionRow, type Options } from './OptionRow';
import { SettingGroup, SettingsPage } from './SettingsPage';
import { useSettings } from './useSettings';

const seatRules = [
  ['location', 'text_option_update_seat_1'],
  ['seat_code', 'text_option_update_seat_2'],
  ['available_seat', 'text_option_update_seat_3'],
] as const;
const stageModes = [
  [0, 'text_option_stage_1'],
  [1, 'text_option_stage_2'],
  [2, 'text_option_stage_3'],
] as const;
const transitModes: Options<boolean> = [
  [false, 'text_option_transit_1'],
  [true, 'text_option_transit_2'],
];
const serials = [
  [0, 'text_option_serial_1'],
  [1, 'text_option_serial_2'],
] as const;

const known = () => bookingSheetOf(AppSession.systemConfig);

const open = () => ({
  values: known(),
  loads: [async () => ((await KWBSync.syncConfigOpx()) ? known() : undefined)],
  write: async (changed: Partial<BookingSheet>) => {
    const isSaved = await saveSettings('BOOKING_SHEET', (stored) => bookingSheetBody(stored, changed));
    // Seat map and boards follow what the session holds.
    if (isSaved) void KWBSync.syncConfigOpx();
    return isSaved;
  },
  toast: strings('toast_setting_saved'),
  title: strings('title_alert_setting_saved'),
});

interface SheetProps {
  form: Form<BookingSheet>;
}

type SwitchName = 'autoMapTicket' | 'isUseTransferManagement';

const SheetToggle = observer(function SheetToggle({
  form,
  field,
  label,
}: SheetProps & { field: SwitchName; label: string }) {
  return <Toggle label={label} isOn={form.values[field]} onTurn={(isOn) => form.change({ [field]: isOn })} />;
});

/** Serials are typed by hand or given by the system, which never gives one twice. */
const Serials = observer(function Serials({ form }: SheetProps) {
  const isTyped = form.values.autoGenerateSerial === 0;
  return (
    <SettingGroup>
      <OptionRow form={form} field="autoGenerateSerial" options={serials} label="Serial vé" isLast={!isTyped} />
      {isTyped && (
        <SwitchRow form={form} field="denyDuplicateSerial" label={strings('text_not_duplicate_serial')} isLast />
      )}
    </SettingGroup>
  );
});

/** How the company books, moves and prints tickets. */
export default function BookingSheetSetting({ navigation, route }: ScreenProps) {
  useScreen<'BookingSheetSetting'>({ navigation, route });
  const { form, save } = useSettings(navigation, open);
  const seatRule = strings('text_option_config_4');
  const transit = strings('text_dhx_transit');
  return (
    <SettingsPage form={form} onSave={() => void save()}>
      <SettingGroup title="THAO TÁC ĐẶT VÉ">
        <SwitchRow form={form} field="allowChangePriceWhenMoveTicket" label={strings('text_option_config_1')} />
        <SwitchRow form={form} field="allowMovePaidCanceledTicket" label={strings('text_option_config_2')} />
        <SwitchRow form={form} field="allowMoveTicketHasCancelFee" label={strings('text_option_config_3')} />
        <OptionRow
          form={form}
          field="mapTicketStrategy"
          options={seatRules}
          label={seatRule}
          control={<SheetToggle form={form} field="autoMapTicket" label={seatRule} />}
        />
        <SwitchRow form={form} field="printTicketAfterDeparture" label={strings('text_option_config_5')} isLast />
      </SettingGroup>
      <SettingGroup>
        <SwitchRow form={form} field="isHideCancelTicket" label={strings('text_hide_cancel_ticket')} isLast />
      </SettingGroup>
      <SettingGroup>
        <OptionRow
          form={form}
          field="stageModeValue"
          options={stageModes}
          label={strings('text_using_stage_ui')}
          isLast
        />
      </SettingGroup>
      <SettingGroup>
        <SwitchRow form={form} field="isUseDraftTicketModule" label={strings('text_bus_operator_ticket')} isLast />
      </SettingGroup>
      <SettingGroup>
        <SwitchRow form={form} field="isRequireTransferArea" label={strings('text_required_transit_area')} />
        <OptionRow
          form={form}
          field="transferManagementLiteMode"
          options={transitModes}
          label={transit}
          control={<SheetToggle form={form} field="isUseTransferManagement" label={transit} />}
          isLast
        />
      </SettingGroup>
      <Serials form={form} />
    </SettingsPage>
  );
}
