import { MemberStore, TemplateStore, VehicleStore } from '@/data/stores';
import { assignments, staffFor, withOwn, type Bus, type CrewMember, type Given, type SeatPlan } from '@/domain/trips';
import type { ChoiceList } from '@/ui/form';

/** The most drivers and assistants that a trip may have. */
export interface CrewLimits {
  countDriver?: number;
  countAssistant?: number;
}

const USUAL_CREW = 2;

/** What a trip can be given. What it has already can always be taken off again. */
export function assignmentLists(own: Given, { countDriver, countAssistant }: CrewLimits) {
  const look = ({ title, placeholder, right, refusal }: (typeof assignments)[keyof typeof assignments]) => ({
    title,
    placeholder,
    needs: { right, refusal },
  });
  const crew = { text: 'name', nameOf: ({ name = '' }: CrewMember) => name } as const;
  const template: ChoiceList<SeatPlan> = {
    ...look(assignments.template),
    text: 'name',
    source: () => withOwn<SeatPlan>(TemplateStore.templates, [own.template]),
  };
  const vehicle: ChoiceList<Bus> = {
    ...look(assignments.vehicle),
    text: 'license',
    source: () => withOwn<Bus>(VehicleStore.vehicles, [own.vehicle]),
  };
  const drivers: ChoiceList<CrewMember> = {
    ...look(assignments.drivers),
    ...crew,
    count: countDriver || USUAL_CREW,
    source: () => withOwn(staffFor('drivers', MemberStore.members), own.drivers),
  };
  const assistants: ChoiceList<CrewMember> = {
    ...look(assignments.assistants),
    ...crew,
    count: countAssistant || USUAL_CREW,
    source: () => withOwn(staffFor('assistants', MemberStore.members), own.assistants),
  };
  return { template, vehicle, drivers, assistants };
}
