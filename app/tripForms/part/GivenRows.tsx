/*
 * Lists template, bus, drivers and assistants of a trip, each with a pencil that starts a new
 * assignment. What is shown is worked out on each render from the trip and the stores, so nothing
 * is kept here that could fall behind. A press hands the kind and the trip to assign, which works
 * with the choice lists of the surrounding form frame. On a fixed trip the texts are dimmed and
 * the pencils are gone, while calling and locating stay possible.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KWBHandler } from '@/core/system';
import { strings, type TextKey } from '@/core/texts';
import { MemberStore, TemplateStore, VehicleStore } from '@/data/stores';
import type { TripRecord } from '@/domain/records';
import { givenTo, isFixed, type Assignment, type CrewMember } from '@/domain/trips';
import { assign, type CrewLimits } from '@/trip/assign';
import { KWBIcon, KWBText, KWBTextInput, KWBTouchableOpacity } from '@/ui';
import { useFormFrame } from '@/ui/form';
import { appStyles, LOCKED, useColors } from '@/ui/theme';
import { EditButton } from './EditButton';
import { locate } from './locate';
import { track } from './track';

const SmallButton = ({ icon, title, onPress }: { icon: string; title: TextKey; onPress: () => void }) => {
  const { link } = useColors();
  return (
    <KWBTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={strings(title)}
      hitSlop={6}
      style={[styles.button, { borderColor: link }]}
      onPress={onPress}
    >
      <KWBIcon name={icon} size={14} color={link} />
      <KWBText style={[appStyles.blockquote, { color: link }]}>{strings(title)}</KWBText>
    </KWBTouchableOpacity>
  );
};

/** Somebody of the crew, as the staff list knows them now; who has left it is known by the trip alone. */
const Member = observer(function Member({ member, isStill }: { member: CrewMember; isStill: boolean }) {
  // The store's record wins over the trip's copy, so a changed name or phone shows at once.
  // Without a phone there is no call button.
  const { name, phone } = MemberStore.members.find(({ id }) => id === member.id) ?? member;
  return (
    <View style={styles.line}>
      <KWBText as="text" style={[styles.value, isStill && styles.still]}>
        {name}
      </KWBText>
      {phone && (
        <SmallButton icon="call-outline" title="action_call_driver" onPress={() => void KWBHandler.dial(phone)} />
      )}
    </View>
  );
});

/**
 * The order of the keys is also the order of the rows on the page.
 */
const titles: Readonly<Record<Assignment, TextKey>> = {
  template: 'input_template',
  vehicle: 'input_vehicle',
  drivers: 'input_driver',
  assistants: 'input_assistant',
};

/** What the trip has been given, each with the way to give it something else. */
export const GivenRows = observer(function GivenRows({ trip, limits }: { trip: TripRecord; limits: () => CrewLimits }) {
  // A ref, so it is read at the press in give and not during the render.
  const { lists } = useFormFrame();
  const isStill = isFixed(trip);
  const { template, vehicle, drivers, assistants } = givenTo(trip, TemplateStore.templates, VehicleStore.vehicles);
  // Looks the bus up by id among those in the store. One that is not there still shows its plate,
  // but gets no button for its location.
  const known = VehicleStore.vehicles.find(({ id }) => id === vehicle?.id);
  // A value that is missing or empty becomes the text for "none", so a row is never blank.
  const line = (text: string | undefined, button?: ReactNode) => (
    <View style={styles.line}>
      <KWBText as="text" style={[styles.value, isStill && styles.still]}>
        {text || strings('text_none')}
      </KWBText>
      {button}
    </View>
  );
  // An empty crew goes through line with '' and so shows the same "none" text as a missing bus or
  // template.
  const crew = (members: readonly CrewMember[]) =>
    members.length > 0 ? members.map((one) => <Member key={one.id} member={one} isStill={isStill} />) : line('');
  const shown: Readonly<Record<Assignment, ReactNode>> = {
    template: line(template?.name),
    vehicle: line(
      vehicle?.license,
      known && (
        <SmallButton icon="location-outline" title="action_view_location" onPress={() => void locate(known.license)} />
      ),
    ),
    drivers: crew(drivers),
    assistants: crew(assistants),
  };
  function give(kind: Assignment) {
    track(`click_edit_${kind}`);
    // The limits are fetched at the press, so they are those of that moment and not of the last
    // render. The trip may become fixed while the user is choosing, so the condition tests the
    // record it is given instead of the one drawn here.
    assign(lists.current, kind, trip, { ...limits(), isStillDue: (now) => !isFixed(now) });
  }
  // The fields cannot be typed in: they serve as frames for the content above, and a change goes
  // through the pencil.
  return (Object.keys(titles) as Assignment[]).map((kind) => {
    const title = strings(titles[kind]);
    return (
      <KWBTextInput
        key={kind}
        header
        title={title}
        editable={false}
        renderAction={!isStill && <EditButton title={title} onPress={() => give(kind)} />}
        renderInput={<View style={styles.lines}>{shown[kind]}</View>}
      />
    );
  });
});

const styles = StyleSheet.create({
  lines: { flex: 1, gap: 8, paddingVertical: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  value: { flex: 1 },
  still: { opacity: LOCKED },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 4,
  },
});
