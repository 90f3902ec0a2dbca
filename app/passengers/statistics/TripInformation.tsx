import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { isGranted } from '@/core/permissions';
import { Right } from '@/core/rights';
import { ServiceCode } from '@/core/settings';
import { KWBHandler } from '@/core/system';
import { strings, type TextKey } from '@/core/texts';
import { KWBControl } from '@/data/control';
import { MemberStore, SessionStore, TripStore } from '@/data/stores';
import { VehicleInfoUtil } from '@/domain/packed';
import type { TripRecord } from '@/domain/records';
import { TeamInfoUtil, type CrewMember } from '@/domain/trips';
import { KWBImage, KWBText, KWBTouchableOpacity } from '@/ui';
import { appStyles } from '@/ui/theme';

/** Any of these opens the form, or both rights of the trip unit. */
const editors = [Right.OPEN_BOARD_AS_DISPATCHER, Right.ASSIGN_VEHICLE, Right.ASSIGN_DRIVERS, Right.ASSIGN_ASSISTANTS];
const mayUpdate = () => editors.some(isGranted) || [Right.OPEN_BOARD, Right.OPEN_TRIP_UNIT].every(isGranted);

function update(trip: TripRecord) {
  TripStore.setTarget(trip);
  KWBControl.navigateWith(ServiceCode.APP_CONFIG_INFO);
}

const Nothing = () => <KWBText as="subtext">{strings('text_no_info')}</KWBText>;

interface FactProps {
  icon: string;
  label: TextKey;
  children: ReactNode;
}

const Fact = ({ icon, label, children }: FactProps) => (
  <View style={[appStyles.row, styles.fact]}>
    <View style={styles.label}>
      <KWBImage source={icon} style={styles.icon} />
      <KWBText as="blockquote">{strings(label)}</KWBText>
    </View>
    <View style={styles.value}>{children}</View>
  </View>
);

/** People who have left the staff list are known by the trip's own text. */
const asKnown = (member: CrewMember) => {
  const listed = MemberStore.members.find(({ id }) => String(id) === String(member.id));
  return { id: member.id, name: listed?.name || member.name || '', phone: listed?.phone || member.phone || '' };
};

const Crew = observer(function Crew({ members }: { members: readonly CrewMember[] }) {
  if (members.length === 0) return <Nothing />;
  return members.map(asKnown).map(({ id, name, phone }) => (
    <KWBTouchableOpacity
      key={id}
      accessibilityRole="button"
      disabled={phone === ''}
      hitSlop={6}
      onPress={() => void KWBHandler.dial(phone)}
    >
      <KWBText as="text">
        {name}
        {phone !== '' && (
          <>
            {' ('}
            <KWBText define="highlight">{phone}</KWBText>)
          </>
        )}
      </KWBText>
    </KWBTouchableOpacity>
  ));
});

/** Which bus runs the trip, who is on it, and what was noted. */
export const TripInformation = observer(function TripInformation({ trip }: { trip: TripRecord }) {
  const { vehicle, template } = SessionStore;
  const license = vehicle.license || trip.license || VehicleInfoUtil.getLicense(trip.vehicleInfo);
  return (
    <>
      <View style={[appStyles.row, styles.head]}>
        <KWBText as="title">{strings('text_info_trip')}</KWBText>
        {mayUpdate() && (
          <KWBTouchableOpacity accessibilityRole="button" hitSlop={10} onPress={() => update(trip)}>
            <KWBText as="label">{strings('action_update')}</KWBText>
          </KWBTouchableOpacity>
        )}
      </View>
      <Fact icon="ic_vehicle" label="text_vehicle">
        {license ? <KWBText as="text">{license}</KWBText> : <Nothing />}
        {Boolean(template.name) && <KWBText as="heading">{template.name}</KWBText>}
      </Fact>
      <Fact icon="ic_driver" label="text_driver">
        <Crew members={TeamInfoUtil.getDrivers(trip.teamInfo)} />
      </Fact>
      <Fact icon="ic_assistant" label="text_assistant">
        <Crew members={TeamInfoUtil.getAssistants(trip.teamInfo)} />
      </Fact>
      <Fact icon="ic_note" label="text_note">
        {trip.note ? <KWBText as="text">{trip.note}</KWBText> : <Nothing />}
      </Fact>
    </>
  );
});

const styles = StyleSheet.create({
  head: { justifyContent: 'space-between' },
  fact: { gap: 15 },
  label: { width: 60, alignItems: 'center', gap: 3 },
  icon: { width: 32, height: 32 },
  value: { flex: 1, gap: 4 },
});
