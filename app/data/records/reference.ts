/*
 * Turns the slowly changing master data, such as companies, seats, staff, payment methods, offices
 * and areas, into records of the app. A table per kind names the source key and the reader for
 * each field, and all applies that table to a list. One null record makes the whole list null, so
 * a damaged reply does not yield a shortened list. A few fields need more than a reader: the
 * validity and weekdays of payment methods, and the name and status of areas.
 */
import { DateUtil } from '@/core/dates';
import { JsonUtil } from '@/core/json';
import type {
  AgentRecord,
  AreaRecord,
  CompanyRecord,
  MemberRecord,
  OfficeRecord,
  PaymentRecord,
  ReasonRecord,
  SeatRecord,
  ServiceRecord,
  ShiftRecord,
  TemplateRecord,
  VehicleRecord,
} from '@/domain/records';
import { all, flag, jsonOr, number, numberOr, text, type Field, type Fields, type ServerRecord } from './convert';

/**
 * This service spells its keys with capitals, apart from extras. Keys are matched as written, so
 * the case has to be kept.
 */
const company: Fields<CompanyRecord> = {
  id: text('Id'),
  type: number('Type'),
  name: text('Name'),
  fullName: text('FullName'),
  address: text('AddressInfo'),
  vTypeId: text('VTypeId'),
  extras: text('extras'),
};

const service: Fields<ServiceRecord> = {
  id: text('objectId'),
  code: text('code'),
  name: text('name'),
  description: text('description'),
  special: text('special'),
  status: number('status'),
  uri: text('uri'),
  port: text('port'),
  query: text('query'),
  user: text('user'),
  refId: text('refId'),
  defaultParam: text('defaultParam'),
  icon: text('icon'),
  extra: text('extra'),
  sortOrder: number('sortOrder'),
  created: text('createdAt'),
  updated: text('updatedAt'),
  extras: text('extras'),
};

const template: Fields<TemplateRecord> = {
  id: text('id'),
  type: number('type'),
  name: text('name'),
  label: text('label_info'),
  note: text('note'),
  info: text('info'),
  lockPositions: text('lock_positions'),
  unlockPositions: text('unlock_positions'),
  extras: text('extras'),
};

/**
 * The template that a seat belongs to arrives under resource_id, not under a key that names a
 * template.
 */
const seat: Fields<SeatRecord> = {
  id: text('id'),
  type: number('type'),
  name: text('name'),
  status: number('status'),
  detail: text('detail'),
  templateId: text('resource_id'),
  extras: text('extras'),
};

/**
 * The driver types can come as a list, which is stored as one text: [1, 2] becomes "1,2".
 */
const member: Fields<MemberRecord> = {
  id: text('id'),
  type: number('type'),
  name: text('full_name'),
  phone: text('phone_info'),
  email: text('email'),
  driver: text('driver_type'),
  isWorking: flag('is_working'),
  extras: text('extras'),
};

const vehicle: Fields<VehicleRecord> = {
  id: text('id'),
  phone: text('phone'),
  license: text('license_plate'),
  template: text('seat_template_info'),
  unlockPositions: text('un_lock_positions'),
  driverIds: text('driver_ids'),
  assistantIds: text('assistant_ids'),
  extras: text('extras'),
};

/** Midnight of the day that the text begins with, whatever time and offset follow. */
const startOfDay =
  (name: string, fallback: () => string): Field<number> =>
  (record) =>
    DateUtil.unix((text(name)(record) || fallback()).slice(0, 10));

/** The days of the week on which a method is valid travel in the free text, where the server's own keys win. */
const weekdays: Field<string> = (record) => {
  // The result can be something other than an object, for example when the text is empty or
  // broken, so its type is checked before it is spread.
  const own = JsonUtil.parseJsonString(text('extras')(record));
  // The spread has to stay last, because later keys replace earlier ones. With is_date_of_week
  // true and extras {"isDateOfWeek":false,"more":1}, the result holds false, the weekday value 0
  // and "more". Spreading null or false adds nothing.
  return JSON.stringify({
    isDateOfWeek: flag('is_date_of_week')(record),
    dateOfWeekValue: number('date_of_week_value')(record),
    ...(typeof own === 'object' && own),
  });
};

/**
 * Both fallback days are passed as functions, so they are worked out when a record is converted
 * and not once when the module loads. A method without dates is therefore valid from today's
 * midnight to tomorrow's. For "2024-05-01T23:30:00-09:00" the first ten characters count, which
 * gives local midnight of 1 May.
 */
const payment: Fields<PaymentRecord> = {
  id: text('id'),
  type: number('payment_type'),
  name: text('name'),
  status: number('status'),
  begin: startOfDay('start_date', DateUtil.getCurrent),
  end: startOfDay('end_date', () => DateUtil.getNext(1, 'days')),
  detail: text('detail'),
  banks: jsonOr([])('banks'),
  trips: jsonOr([])('trips'),
  extras: weekdays,
};

const reason: Fields<ReasonRecord> = {
  id: text('id'),
  type: number('base_id'),
  name: text('name'),
  source: text('source'),
  extras: text('extras'),
};

/**
 * The agent table spreads this one, so a change here also changes the stored agents.
 */
const office: Fields<OfficeRecord> = {
  id: text('id'),
  type: number('type'),
  code: text('code'),
  name: text('name'),
  address: text('address_info'),
  phone: text('phone_info'),
  extras: text('extras'),
};

/**
 * An agent is an office with money matters added. The collector falls back on 1 when the service
 * sends 0 or nothing, and other numbers such as 2 are kept.
 */
const agent: Fields<AgentRecord> = {
  ...office,
  baseCommission: number('base_commission'),
  baseCommissionUnit: number('base_commission_unit'),
  cargoCommission: number('cargo_commission'),
  cargoCommissionUnit: number('cargo_commission_unit'),
  depositStatus: number('deposit_status'),
  depositWarning: number('deposit_warning'),
  availableFund: number('available_fund'),
  currentBalance: number('current_balance'),
  cancellationTimeDefault: number('cancellation_time_default'),
  moneyCollector: numberOr(1)('money_collector'),
};

const shift: Fields<ShiftRecord> = {
  id: text('id'),
  name: text('name'),
  timeStart: text('timeStart'),
  timeEnd: text('timeEnd'),
  extras: text('extras'),
};

/** The operator's own name of an area. */
const alias: Field<string> = (record) => {
  // Broken JSON gives no record here, and the optional access below then leads to an empty name.
  const display = JsonUtil.parseJsonString(text('DisplayInfo', 'displayInfo')(record)) as ServerRecord | null;
  const names = display?.name_mapping as ServerRecord | undefined;
  // From {"name_mapping":{"opx":"Bến xe Đông"}} this reads "Bến xe Đông"; a mapping without that
  // key gives "".
  return names ? text('opx')(names) : '';
};

/**
 * Areas arrive with capitalised or lower-case keys, so most fields name both spellings.
 */
const area: Fields<AreaRecord> = {
  id: text('Id', 'id'),
  name: text('Name', 'name'),
  alias,
  cityId: text('CityId', 'cityId'),
  districtId: text('DistrictId', 'districtId'),
  isTransitArea: flag('IsTransitArea', 'isTransitArea'),
  isTransitTicketArea: flag('IsTicketShippingArea', 'isTicketShippingArea'),
  isTransitCargoArea: flag('IsTransitCargoArea', 'isTransitCargoArea'),
  // The comparison is strict, so Active as the text "1" gives 0. Either sign is enough: Active 0
  // together with status "active" still gives 1.
  status: (record) => (record.Active === 1 || record.status === 'active' ? 1 : 0),
  extras: text('extras'),
};

/** What the synchronisation keeps in the local tables. */
export const reference = {
  convertCompany: all(company),
  convertService: all(service),
  convertTemplate: all(template),
  convertSeat: all(seat),
  convertMember: all(member),
  convertVehicle: all(vehicle),
  convertPayment: all(payment),
  convertReason: all(reason),
  convertOffice: all(office),
  convertAgent: all(agent),
  convertShift: all(shift),
  convertArea: all(area),
};
