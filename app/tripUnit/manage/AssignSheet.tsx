import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Toast } from '@/core/dialogs';
import { isGranted } from '@/core/permissions';
import { strings } from '@/core/texts';
import { MemberStore, TemplateStore, VehicleStore } from '@/data/stores';
import { tripNow, writeTrip } from '@/data/trips';
import { SeatTemplateInfoUtil, VehicleInfoUtil } from '@/domain/packed';
import type { TripRecord } from '@/domain/records';
import {
  assignments,
  crewChange,
  crewOn,
  crewToPick,
  templateFields,
  vehicleFields,
  type Assignment,
  type CrewMember,
  type CrewRole,
} from '@/domain/trips';
import { KWBItemPicker, type SheetHandle } from '@/ui';
import { UnitStore } from '../store';
import { track } from '../track';

export interface AssignHandle {
  show(kind: Assignment, trip: TripRecord): void;
}

interface Asked {
  kind: Assignment;
  trip: TripRecord;
}

interface PickerProps {
  trip: TripRecord;
  title: string;
  placeholder: string;
  ref: Ref<SheetHandle>;
}

const named = { value: 'id', text: 'name' } as const;

function TemplatePicker({ trip, ...rest }: PickerProps) {
  const { templates } = TemplateStore;
  const id = SeatTemplateInfoUtil.getId(trip.templateInfo);
  return (
    <KWBItemPicker
      {...rest}
      source={templates}
      map={named}
      value={templates.find((template) => template.id === id)}
      onPicked={(template) => void writeTrip(trip, templateFields(template))}
    />
  );
}

function VehiclePicker({ trip, ...rest }: PickerProps) {
  const { vehicles } = VehicleStore;
  const id = VehicleInfoUtil.getId(trip.vehicleInfo);
  const staffing = { templates: TemplateStore.templates, members: MemberStore.members };
  return (
    <KWBItemPicker
      {...rest}
      source={vehicles}
      map={{ value: 'id', text: 'license' }}
      value={vehicles.find((vehicle) => vehicle.id === id)}
      onPicked={(vehicle) => void writeTrip(trip, vehicleFields(vehicle, tripNow(trip), staffing))}
    />
  );
}

const USUAL_CREW = 2;

/** Ticks stay in the sheet until it is done. */
function CrewPicker({ trip, role, ...rest }: PickerProps & { role: CrewRole }) {
  const [picked, setPicked] = useState<readonly CrewMember[]>(() => crewOn(role, trip));
  const { countDriver, countAssistant } = UnitStore.param;
  const count = (role === 'drivers' ? countDriver : countAssistant) ?? USUAL_CREW;
  const write = (crew: readonly CrewMember[]) => void writeTrip(trip, { ...crewChange(role, crew, tripNow(trip)) });
  const list = { ...rest, source: crewToPick(role, trip, MemberStore.members), map: named };
  if (count === 1) return <KWBItemPicker {...list} value={picked[0]} onPicked={(member) => write([member])} />;
  return <KWBItemPicker {...list} count={count} value={picked} onPicked={setPicked} onDone={() => write(picked)} />;
}

/** Gives a trip its seats, its bus and its crew. */
export function AssignSheet({ ref }: { ref: Ref<AssignHandle> }) {
  const [asked, setAsked] = useState<Asked>();
  /** A new sheet each time: its ticks are those of the trip. */
  const [turn, setTurn] = useState(0);
  const opened = useRef(0);
  useImperativeHandle(ref, () => ({
    show(kind, trip) {
      track(`click_edit_${kind}`);
      const { right, refusal } = assignments[kind];
      if (!isGranted(right)) {
        Toast.show(strings(refusal));
        return;
      }
      setAsked({ kind, trip: tripNow(trip) });
      setTurn((last) => last + 1);
    },
  }));
  if (!asked) return null;
  const { kind, trip } = asked;
  const open = (sheet: SheetHandle | null) => {
    if (!sheet || opened.current === turn) return;
    opened.current = turn;
    sheet.show();
  };
  const { title, placeholder } = assignments[kind];
  const props = { trip, title: strings(title), placeholder: strings(placeholder), ref: open };
  if (kind === 'template') return <TemplatePicker key={turn} {...props} />;
  if (kind === 'vehicle') return <VehiclePicker key={turn} {...props} />;
  return <CrewPicker key={turn} role={kind} {...props} />;
}
