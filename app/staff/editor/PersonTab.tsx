import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateUtil } from '@/core/dates';
import { strings } from '@/core/texts';
import { StaffType } from '@/domain/staff';
import { KWBAction, KWBIcon, useLargeTexts } from '@/ui';
import { useColors } from '@/ui/theme';
import { createAreas } from './areas';
import { choices } from './choices';
import { Chosen, Dated, StateSwitch, Typed, Within, type EditorProps } from './rows';

const UNKNOWN = 'Chưa cập nhật';

const Licence = (common: EditorProps) => (
  <>
    <Typed
      {...common}
      field="licenceClass"
      name="license_class"
      title={strings('input_driving_license_class')}
      placeholder={strings('placeholder_driving_license_class')}
      maxLength={30}
    />
    <View style={styles.pair}>
      <Dated
        {...common}
        style={styles.date}
        field="issuedAt"
        name="dateRange"
        sheet="text_select_date_range"
        title={strings('input_date_range')}
        placeholder={strings('placeholder_date_range')}
      />
      <Dated
        {...common}
        style={styles.date}
        field="expiresAt"
        name="dateExpired"
        sheet="text_select_date_expire"
        title={strings('input_date_expire')}
        placeholder={strings('placeholder_date_expire')}
      />
    </View>
    <Chosen
      {...common}
      field="driverTypes"
      name="driverTypes"
      list={choices.driverTypes}
      title={strings('input_driver_classification')}
      placeholder={strings('placeholder_driver_classification')}
    />
  </>
);

const Details = observer(function Details(common: EditorProps) {
  const [areas] = useState(createAreas);
  const half = useLargeTexts() ? styles.date : styles.half;
  const { position } = common.editor.form.values;
  return (
    <>
      <View style={styles.pair}>
        <Chosen
          {...common}
          style={half}
          field="gender"
          name="gender"
          list={choices.gender}
          title={strings('input_gender')}
          placeholder={strings('placeholder_gender')}
          unknown={UNKNOWN}
        />
        <Dated
          {...common}
          style={half}
          field="birthday"
          name="birthday"
          sheet="text_select_birthday"
          latest={DateUtil.getCurrent()}
          title={strings('input_birthday')}
          placeholder={strings('placeholder_employee_birthday')}
          unknown={UNKNOWN}
        />
      </View>
      <Typed
        {...common}
        field="email"
        name="email"
        next="address"
        title={strings('input_email')}
        placeholder={strings('placeholder_email_1')}
        unknown={strings('placeholder_email_2')}
        keyboardType="email-address"
        autoCapitalize="none"
        maxLength={128}
      />
      <Typed
        {...common}
        field="address"
        name="addresses"
        title={strings('input_address')}
        placeholder={strings('placeholder_address')}
        unknown={strings('placeholder_address_1')}
        maxLength={128}
      />
      <Chosen
        {...common}
        field="city"
        name="city"
        list={choices.city}
        title={strings('input_province_or_city')}
        placeholder={strings('placeholder_province_or_city')}
      />
      <Within
        {...common}
        areas={areas}
        field="district"
        within="city"
        sheet="text_select_district"
        title={strings('input_district')}
        placeholder={strings('placeholder_district')}
      />
      <Within
        {...common}
        areas={areas}
        field="ward"
        within="district"
        sheet="text_select_ward"
        title={strings('input_wards')}
        placeholder={strings('placeholder_wards')}
      />
      {position?.id === StaffType.DRIVER && <Licence {...common} />}
      <View style={styles.pair}>
        <Dated
          {...common}
          style={styles.date}
          field="worksAt"
          name="worksAt"
          sheet="text_select_works_at"
          title={strings('input_date_start')}
          placeholder={strings('placeholder_date_start')}
          unknown={UNKNOWN}
        />
        <Dated
          {...common}
          style={styles.date}
          field="quitsAt"
          name="quitsAt"
          sheet="text_select_quits_at"
          title={strings('input_date_off')}
          placeholder={strings('placeholder_date_off')}
          unknown={UNKNOWN}
        />
      </View>
      <Typed {...common} field="note" name="note" title="Note" placeholder="Nhập ghi chú" maxLength={128} />
    </>
  );
});

interface PersonTabProps extends EditorProps {
  isOpen: boolean;
  onToggle: () => void;
}

/** Who somebody is. */
export const PersonTab = observer(function PersonTab({ isOpen, onToggle, ...common }: PersonTabProps) {
  const { editor } = common;
  const { link } = useColors();
  return (
    <>
      {editor.mode === 'edit' && (
        <StateSwitch {...common} field="isWorking" name="field" on="text_is_working" off="text_not_work" />
      )}
      <Typed
        {...common}
        isRequired
        field="fullName"
        name="full_name"
        next="phone"
        title={strings('input_full_name_1')}
        placeholder={strings('placeholder_full_name')}
        autoCapitalize="words"
        maxLength={64}
      />
      <Typed
        {...common}
        field="phone"
        name="phone_number"
        title={strings('input_phone_number')}
        placeholder={strings('placeholder_phone_number_3')}
        unknown={strings('placeholder_phone_number_4')}
        keyboardType="number-pad"
        maxLength={64}
      />
      <Chosen
        {...common}
        isRequired
        field="position"
        name="position"
        list={choices.position}
        title={strings('input_position')}
        placeholder={strings('placeholder_select_position')}
      />
      <Chosen
        {...common}
        isRequired
        field="office"
        name="agent"
        list={choices.office}
        title={strings('input_agent_1')}
        placeholder={strings('placeholder_select_agent')}
      />
      <KWBAction
        title={strings('action_detail_information')}
        iconRight={
          <KWBIcon name={isOpen ? 'chevron-down-outline' : 'chevron-forward-outline'} size={18} color={link} />
        }
        style={styles.details}
        onPress={onToggle}
      />
      {isOpen && <Details {...common} />}
    </>
  );
});

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', flexWrap: 'wrap', gap: 15 },
  half: { flex: 1 },
  // Half a line of most phones has no room for its hint.
  date: { flex: 1, minWidth: 180 },
  details: { alignSelf: 'flex-start', gap: 5, paddingVertical: 5 },
});
