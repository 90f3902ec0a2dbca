import { getSerialRanges } from '@/domain/packed';
import type { JourneyRecord, PickUpPoint, StageRecord, TripRecord } from '@/domain/records';
import {
  all,
  area,
  count,
  exactlyOne,
  flag,
  jsonOr,
  number,
  text,
  utcDate,
  type Field,
  type Fields,
  type ServerRecord,
} from './convert';

/** Dates come with a time behind them. */
const day =
  (...names: string[]): Field<string> =>
  (record) =>
    text(...names)(record).slice(0, 10);

const trip: Fields<TripRecord> = {
  id: text('Id', 'id'),
  code: text('Code', 'code'),
  type: number('Type', 'type'),
  name: text('Name', 'name'),
  note: text('Note', 'note'),
  alias: number('Alias', 'alias'),
  date: day('Date', 'date'),
  time: text('Time', 'time'),
  fromArea: area('FromArea', 'from_area'),
  toArea: area('ToArea', 'to_area'),
  totalSeats: count('TotalSeats', 'total_seats'),
  totalBookedSeats: count('TotalBookedSeats', 'total_booked_seats'),
  totalPaidSeats: count('TotalPaidSeats', 'total_paid_seats'),
  routeInfo: text('RouteInfo', 'route_info'),
  teamInfo: text('TeamInfo', 'team_info'),
  vehicleInfo: text('VehicleInfo', 'vehicle_info'),
  closeStatus: number('ClosedStatus', 'closed_status'),
  infoStatus: number('StatusInfo', 'status_info'),
  pickedPointsInfo: text('PickedPointsInfo', 'picked_points_info'),
  fareInfo: text('FareInfo', 'fare_info'),
  displayOrder: (record) => count('DisplayOrder', 'display_order')(record) || Number.MAX_SAFE_INTEGER,
  mealInfo: text('MealInfo', 'meal_info'),
  facilityInfo: text('FacilityInfo', 'facility_info'),
  seatFacilityInfo: text('SeatFacilityInfo', 'seat_facility_info'),
  templateId: text('SeatTemplateId', 'seat_template_id'),
  templateInfo: text('SeatTemplateInfo', 'seat_template_info'),
  baseId: text('BaseId', 'base_id'),
  routeId: text('RouteId', 'route_id'),
  fromId: text('FromId', 'from_id'),
  toId: text('ToId', 'to_id'),
  isCommodityTrip: flag('IsCommodityTrip', 'is_commodity_trip'),
  isCustomerTrip: flag('IsCustomerTrip', 'is_customer_trip'),
  description: text('Description', 'description'),
  childInfo: text('DefaultTeamInfo', 'default_team_info'),
  kidInfo: text('Info', 'info'),
  license: text('License', 'license'),
  isEnhanced: exactlyOne('IsEnhanced', 'is_enhanced'),
  isContract: exactlyOne('IsContractedBus', 'is_contracted_bus'),
  contractFromDate: utcDate('ContractedBusFrom', 'contracted_bus_from'),
  contractToDate: utcDate('ContractedBusTo', 'contracted_bus_to'),
  contractNote: text('ContractedBusNote', 'contracted_bus_note'),
  contractMoney: number('ContractedBusMoney', 'contracted_bus_money'),
  contractRevenue: number('RevenuesInfo', 'revenues_info'),
  contractPayInfo: text('PayInfo', 'pay_info'),
  isSellOnline: flag('IsSellOnline', 'is_sell_online'),
  businessType: text('BusinessType', 'business_type'),
  extras: text('extras'),
};

const stage: Fields<StageRecord> = {
  id: text('id'),
  date: text('trip_date'),
  time: text('trip_time'),
  totalBookedSeats: count('total_booked_seats'),
  pickUpDate: text('pickup_date'),
  pickUpTime: text('pickup_time'),
  baseId: text('route_id'),
  extras: text('extras'),
};

const journey: Fields<JourneyRecord> = {
  id: text('id'),
  name: text('name'),
  times: jsonOr([])('times'),
  extras: text('extras'),
};

const point = (isTransit: boolean): Fields<PickUpPoint> => ({
  id: text('id'),
  name: text('name'),
  duration: number('duration'),
  isTransit: () => isTransit,
  extras: text('extras'),
});

const isOffered = (record: ServerRecord | null) => !(Number(record?.hidden_opx) >= 1);

const offered = (isTransit: boolean, list: unknown) =>
  Array.isArray(list) ? all(point(isTransit))(list.filter(isOffered)) : null;

/** Ordinary points first, then those of the shuttles. */
function convertPickUpOrDropOff(main: unknown, transit: unknown): PickUpPoint[] | null {
  const ordinary = offered(false, main);
  const shuttles = offered(true, transit);
  return ordinary && shuttles && [...ordinary, ...shuttles];
}

export const trips = {
  convertRouteAndTrip: all(trip),
  convertStage: all(stage),
  convertJourney: all(journey),
  convertPickUpOrDropOff,
  convertTripSerial: getSerialRanges,
};
