import { Toast } from '@/core/dialogs';
import { strings } from '@/core/texts';
import { MemberStore, TemplateStore, VehicleStore } from '@/data/stores';
import { tellState, tripNow, writeTrip } from '@/data/trips';
import type { TripRecord } from '@/domain/records';
import {
  assignments,
  busOn,
  changedCrew,
  crewChange,
  crewOn,
  givenTo,
  isGiven,
  templateFields,
  vehicleFields,
  type Assignment,
  type CrewMember,
  type CrewRole,
  type GivenFields,
} from '@/domain/trips';
import type { ChoiceList, ListHandle } from '@/ui/form';
import { assignmentLists, type CrewLimits } from './lists';

interface AssignOptions extends CrewLimits {
  /** Whether the trip may still be given something, once it has been chosen. */
  isStillDue?: (now: TripRecord) => boolean;
}

interface Due extends Pick<AssignOptions, 'isStillDue'> {
  /** Says why the trip is not given it. */
  tellOutdated?: (now: TripRecord) => unknown;
}

/** Lets the user give a trip its seats, its bus or its crew, and writes it. Ticks in a crew count once they are done. */
export function assign(
  sheet: ListHandle | null,
  kind: Assignment,
  asked: TripRecord,
  { isStillDue, ...limits }: AssignOptions,
) {
  const trip = tripNow(asked);
  const own = givenTo(trip, TemplateStore.templates, VehicleStore.vehicles);
  const lists = assignmentLists(own, limits);
  const write = (given: GivenFields | ((now: TripRecord) => GivenFields), conditions: Due = { isStillDue }) => {
    let sent: GivenFields = {};
    const changes = typeof given === 'function' ? (now: TripRecord) => (sent = given(now)) : (sent = given);
    // A user who picks a bus again because no answer came would take it off.
    return writeTrip(trip, changes, { isDone: (now) => isGiven(sent, now), ...conditions });
  };
  const openCrew = (role: CrewRole) => {
    const list: ChoiceList<CrewMember> = { ...lists[role], isConfirmed: true };
    const most = Math.max(list.count ?? 1, own[role].length);
    sheet?.open(list, own[role], (picked) => {
      // A colleague may have given the trip somebody else while the sheet was open.
      const crewOf = (now: TripRecord) => changedCrew(own[role], picked, crewOn(role, now));
      const hasRoom = (now: TripRecord) => crewOf(now).length <= most;
      void write((now) => crewChange(role, crewOf(now), now), {
        isStillDue: (now) => hasRoom(now) && (isStillDue?.(now) ?? true),
        tellOutdated: (now) => (hasRoom(now) ? tellState(now) : Toast.show(strings(assignments[role].refusal))),
      });
    });
  };
  const openers: Readonly<Record<Assignment, () => void>> = {
    template: () =>
      sheet?.open(lists.template, own.template ? [own.template] : [], ([plan]) => void write(templateFields(plan))),
    vehicle: () =>
      sheet?.open(lists.vehicle, own.vehicle ? [own.vehicle] : [], ([bus]) => {
        const staffing = { templates: TemplateStore.templates, members: MemberStore.members };
        if (!bus) return;
        // What the user saw counts: a colleague may have given the trip the same bus meanwhile, or another one.
        const isOn = (now: TripRecord) => busOn(now, [])?.id === bus.id;
        const isDue = (now: TripRecord) => isOn(now) === isOn(trip) && (isStillDue?.(now) ?? true);
        void write((now) => vehicleFields(bus, now, staffing), { isStillDue: isDue });
      }),
    drivers: () => openCrew('drivers'),
    assistants: () => openCrew('assistants'),
  };
  openers[kind]();
}
