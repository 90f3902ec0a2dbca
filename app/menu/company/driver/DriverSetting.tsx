/*
 * Puts the driver app's settings into one form: booking fields, phone prefix, grouping of tickets,
 * trip times and the map. open says how the values are read, checked and written, and useSettings
 * runs that for the page. Two sections can be folded, which removes their rows but not their
 * values, as those live in the form. The order of the passenger groups is edited on another screen
 * that reports back through a callback. Saving goes through saveShown, which first unfolds the
 * trip times if something is wrong there.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { JsonUtil } from '@/core/json';
import { RootNavigation } from '@/core/navigation';
import { AppSession } from '@/core/session';
import { strings } from '@/core/texts';
import { trackerOf } from '@/core/tracking';
import { readSettings, saveSettings } from '@/data/settings';
import { driverAppBody, driverAppOf, shownGroups, type DisplayOrderItem, type DriverApp } from '@/domain/settings';
import { KWBText } from '@/ui';
import { SettingRow, SwitchRow, type Form } from '@/ui/form';
import { useScreen, type ScreenProps } from '@/ui/screen';
import { CountRow } from '../CountRow';
import { OptionRow } from '../OptionRow';
import { SettingGroup, SettingsPage } from '../SettingsPage';
import { useSettings } from '../useSettings';
import { BookingFields } from './BookingFields';
import { PrefixRow } from './prefix';

const track = trackerOf('screen_driver_setting');

const addressEntries = [
  [2, 'Chọn địa chỉ đón/trả'],
  [1, 'Nhập địa chỉ đón/trả'],
] as const;
/**
 * Named because the row below has to single it out: it is on offer only if sellsByStage says so.
 * OptionRow looks for the current choice among all groupings, so a stored 3 still shows its text
 * when it can no longer be picked.
 */
const BY_STOP = 3;
const groupings = [
  [1, 'Theo địa chỉ'],
  [2, 'Theo khu vực và địa chỉ'],
  [BY_STOP, 'Theo điểm dừng và địa chỉ'],
] as const;

/**
 * A missing mode becomes NaN, and NaN >= 1 is false, so it counts as no. '0' gives false, '1' and
 * '2' give true. It is asked anew whenever the offers are filtered, so it follows the session.
 */
const sellsByStage = () => Number(AppSession.systemConfig.stageModeValue) >= 1;

/**
 * Only empty text is wrong. '0' is text with something in it and passes.
 */
const required = (text: string) => (text ? undefined : strings('text_required'));

const open = () => ({
  values: driverAppOf(AppSession.systemConfig.driverConfig),
  rules: {
    // The prefix matters only while it is added automatically, so an empty one does not stop a
    // save when the switch is off.
    phonePrefix: ({ AUTOMATIC_ADD_PREFIX_TO_PHONE: isOn, phonePrefix }: DriverApp) =>
      isOn ? required(phonePrefix) : undefined,
    beforeMinutes: ({ beforeMinutes }: DriverApp) => required(beforeMinutes),
    afterMinutes: ({ afterMinutes }: DriverApp) => required(afterMinutes),
  },
  loads: [
    async () => {
      // A result with nothing in it is handed on without conversion. Otherwise stored settings
      // take the same path through driverAppOf as the starting values, so both have the same
      // fields.
      const stored = await readSettings('DRIVER');
      return stored && driverAppOf(stored);
    },
  ],
  // The body is built from what is stored together with what changed in this form, and not from
  // the form's values alone.
  write: (changed: Partial<DriverApp>) => saveSettings('DRIVER', (stored) => driverAppBody(stored, changed)),
  toast: strings('toast_setting_saved'),
  title: strings('title_alert_setting_saved'),
});

interface PartProps {
  form: Form<DriverApp>;
}

/** Each change over there arrives here at once, and is saved with the rest. */
const openOrder = (form: Form<DriverApp>) =>
  RootNavigation.openNamed(
    'EirSetting',
    { defaultParam: JsonUtil.buildDefaultParam({ displayOrderRule: form.values.displayOrderRule }) },
    {
      onUpdateEirDisplay: (displayOrderRule) =>
        form.change({ displayOrderRule: displayOrderRule as DisplayOrderItem[] }),
    },
  );

const OrderRow = observer(function OrderRow({ form }: PartProps) {
  // Only the groups that are shown make up the subtitle, in their order, though the rule itself
  // also holds the hidden ones. As an observer, the row follows each change that the other screen
  // reports.
  const shown = shownGroups(form.values.displayOrderRule);
  return (
    <SettingRow
      label={strings('text_order_eir')}
      subtitle={shown.map(({ text }) => text).join(', ')}
      onPress={() => openOrder(form)}
      isLast
    />
  );
});

/** Which trips drivers see, and when they see who travels. */
function TripWindow({ form }: PartProps) {
  const list = strings('text_allowed_driver_view_trip_before');
  // Names both counts below, which are the two ends of one span around the present: 60 before and
  // 30 after would at 10:00 reach from 9:00 to 10:30. Only their units tell them apart.
  const window = strings('text_driver_view_trip_between_time');
  return (
    <View style={styles.window}>
      <KWBText as="text">{list}</KWBText>
      <CountRow form={form} field="beforeDepartureTimeLimit" label={list} unit={strings('text_minutes')} />
      <KWBText as="text">{window}</KWBText>
      <CountRow form={form} field="beforeMinutes" label={window} unit="phút trước giờ hiện tại" />
      <CountRow form={form} field="afterMinutes" label={window} unit="phút sau thời điểm hiện tại" />
    </View>
  );
}

/** What the company's drivers see and may do in their own app. */
export default function DriverSetting({ navigation, route }: ScreenProps) {
  useScreen<'DriverSetting'>({ navigation, route });
  const { form, save } = useSettings(navigation, open);
  const [showsFields, setShowsFields] = useState(false);
  const [showsTrips, setShowsTrips] = useState(true);
  async function saveShown() {
    // Asks about the two trip fields alone, because they are the checked fields that can be folded
    // away. The prefix row is always on the page.
    const isTripWrong = Object.keys(form.wrong(['beforeMinutes', 'afterMinutes'])).length > 0;
    if (isTripWrong && !showsTrips) {
      // What is missing comes into view, for which it has to stand there first.
      setShowsTrips(true);
      // Setting the state does not draw the rows at once. Waiting for a frame lets them appear
      // before save runs, so that there is something to bring into view.
      await new Promise(requestAnimationFrame);
    }
    // Called even if something was found wrong above, since the check there decides only about
    // unfolding and leaves the outcome to save.
    await save();
  }
  return (
    <SettingsPage form={form} onSave={() => void saveShown()}>
      <SettingGroup title={strings('text_booking')}>
        <SettingRow
          label={strings('text_field')}
          subtitle="SĐT, đón/trả, phụ thu ..."
          isOpen={showsFields}
          onPress={() => setShowsFields(!showsFields)}
        />
        {showsFields && (
          <>
            <BookingFields form={form} />
            <OptionRow
              form={form}
              field="ENTER_PICK_UP_DROP_OFF"
              options={addressEntries}
              label={strings('text_address')}
              onOpen={() => track('click_item_ENTER_PICK_UP_DROP_OFF')}
            />
          </>
        )}
        <SwitchRow form={form} field="ALLOW_TO_VIEW_BRANCH_STATISTICS" label={strings('text_branch_statistics')} />
        <SwitchRow form={form} field="REQUIRE_CALLING_NOTE" label={strings('text_popup_phone_note')} />
        <PrefixRow form={form} />
        <OptionRow
          form={form}
          field="DISPLAY_LIST_GROUP_PASSENGER"
          options={groupings}
          offers={(value) => value !== BY_STOP || sellsByStage()}
          label={strings('text_driver_group_ticket')}
          onOpen={() => track('click_item_DISPLAY_LIST_GROUP_PASSENGER')}
        />
        <OrderRow form={form} />
      </SettingGroup>
      <SettingGroup>
        <SettingRow
          label="Danh sách chuyến"
          isOpen={showsTrips}
          onPress={() => setShowsTrips(!showsTrips)}
          isLast={!showsTrips}
        />
        {showsTrips && <TripWindow form={form} />}
      </SettingGroup>
      <SettingGroup>
        <SwitchRow form={form} field="ALLOW_USER_MAPS" label={strings('text_map')} isLast />
      </SettingGroup>
    </SettingsPage>
  );
}

const styles = StyleSheet.create({ window: { padding: 15, gap: 10 } });
