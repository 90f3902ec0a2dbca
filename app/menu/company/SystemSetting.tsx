/*
 * Draws a menu from a fixed table, one row for each settings form, and navigates to the form whose
 * row is pressed.
 */
import { RootNavigation } from '@/core/navigation';
import { strings } from '@/core/texts';
import { KWBContainer, KWBScrollView } from '@/ui';
import { SettingRow } from '@/ui/form';
import { useScreen, type ScreenProps } from '@/ui/screen';

/**
 * Each entry holds the key of the label, the screen and the icon, in that order. The screen is
 * also the row's React key, so it may stand here only once. `as const` keeps the exact names for
 * the typed calls below.
 */
const forms = [
  ['text_driver_app', 'DriverSetting', 'bus-outline'],
  ['text_booking_sheet', 'BookingSheetSetting', 'grid-outline'],
  ['text_setting_account', 'AccountSetting', 'person-outline'],
  ['text_setting_notification', 'NotificationSetting', 'notifications-outline'],
  ['text_setting_CGX', 'CGXSetting', 'cube-outline'],
] as const;

/** Leads to the forms of the company's settings. */
export default function SystemSetting({ navigation, route }: ScreenProps) {
  useScreen<'SystemSetting'>({ navigation, route });
  return (
    <KWBContainer>
      <KWBScrollView autoFocus={false}>
        {forms.map(([label, screen, icon]) => (
          <SettingRow key={screen} icon={icon} label={strings(label)} onPress={() => RootNavigation.navigate(screen)} />
        ))}
      </KWBScrollView>
    </KWBContainer>
  );
}
