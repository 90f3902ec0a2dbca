import { RouteInfoUtil, SeatTemplateInfoUtil, VehicleInfoUtil } from '@/domain/packed';
import { CloseStatus, InfoStatus, type TemplateRecord, type TripRecord, type VehicleRecord } from '@/domain/records';
import { byId } from './byId';
import { capacityOf } from './capacity';
import { minutesSinceDeparture } from './clock';
import { TeamInfoUtil } from './crew';
import { tripKey } from './identity';

/** What the colour of a trip's time tells. */
export type TimeTone = 'departed' | 'past' | 'online' | 'plain';

/** What every card and cell of a trip shows of it, ready to draw. */
export interface ShownTrip {
  key: string;
  /** When it reaches the chosen stop, where stretches are sold; else when it departs. */
  time: string;
  departure: string;
  tone: TimeTone;
  booked: number;
  paid: number;
  /** Both together */
  sold: number;
  /** The seats that can be sold, */
  capacity: number;
  /** and those of the bus that cannot. */
  locked: number;
  /** The sold share of the capacity; above 1 on an oversold trip. */
  progress: number;
  /** "51B-123.45" comes as "51B-" and "123.45"; a plate without a dash has no number. */
  plateStart: string;
  plateNumber: string;
  template: string;
  /** The badge of its kind of bus, where that has one with a colour. */
  label: string;
  labelColor: string;
  drivers: string;
  assistants: string;
  note: string;
  isCancelled: boolean;
  isConfirmed: boolean;
  isEnhanced: boolean;
  isContract: boolean;
  isGoodsOnly: boolean;
}

export interface Fleet {
  templates: readonly TemplateRecord[];
  vehicles: readonly VehicleRecord[];
}

type PlateFields = Pick<TripRecord, 'vehicleInfo' | 'license'>;

/** The plate of its bus: as the company's list has it now, else as it was when the bus was assigned. */
export const plateOf = ({ vehicleInfo, license }: PlateFields, vehicles: readonly VehicleRecord[]) =>
  byId(vehicles, VehicleInfoUtil.getId(vehicleInfo))?.license || license || VehicleInfoUtil.getLicense(vehicleInfo);

/** A trip has the whole minute to leave. */
export const hasPassed = (trip: Pick<TripRecord, 'date' | 'time'>, now: number) => minutesSinceDeparture(trip, now) > 0;

function toneOf(trip: TripRecord, now: number): TimeTone {
  if (trip.closeStatus === CloseStatus.DEPARTED && trip.infoStatus !== InfoStatus.CANCELLED) return 'departed';
  if (hasPassed(trip, now)) return 'past';
  return trip.isSellOnline ? 'online' : 'plain';
}

const names = (crew: readonly (string | undefined)[]) => crew.filter(Boolean).join(', ');

export function shownTrip(trip: TripRecord, { templates, vehicles }: Fleet, now: number): ShownTrip {
  const { closeStatus, infoStatus, totalBookedSeats: booked, totalPaidSeats: paid } = trip;
  const template = byId(templates, SeatTemplateInfoUtil.getId(trip.templateInfo));
  const { seats, sellable } = capacityOf(trip, templates, vehicles);
  const sold = booked + paid;
  const [plateStart = '', plateNumber] = plateOf(trip, vehicles).split('-');
  const [label = '', labelColor = ''] = (template?.label ?? '').split('|').filter(Boolean);
  const isCancelled = infoStatus === InfoStatus.CANCELLED;
  return {
    key: tripKey(trip),
    time: trip.pickUpTime || trip.time,
    departure: trip.time,
    tone: toneOf(trip, now),
    booked,
    paid,
    sold,
    capacity: sellable,
    locked: seats - sellable,
    progress: sellable > 0 ? sold / sellable : 0,
    plateStart: plateNumber === undefined ? plateStart : `${plateStart}-`,
    plateNumber: plateNumber ?? '',
    template: template?.name ?? '',
    label: labelColor && label,
    labelColor,
    drivers: names(TeamInfoUtil.getNameDrivers(trip.teamInfo)),
    assistants: names(TeamInfoUtil.getNameAssistants(trip.teamInfo)),
    note: trip.description,
    isCancelled,
    isConfirmed: closeStatus === CloseStatus.CONFIRMED && !isCancelled,
    isEnhanced: infoStatus === InfoStatus.ENHANCED || trip.isEnhanced,
    isContract: trip.isContract,
    isGoodsOnly: trip.isCommodityTrip && !trip.isCustomerTrip,
  };
}

/** What a route says to all who take its trip of this time. */
export const routeMessage = (route: Pick<TripRecord, 'description'> | undefined, time: string) =>
  RouteInfoUtil.getDescriptions(route?.description ?? '').find((entry) => entry.time === time)?.message ?? '';
