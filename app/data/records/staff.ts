/*
 * Converts accounts, logged-in devices, staff members, notifications and calling statuses. Field
 * tables do most of the work, and all applies them to lists. A staff member holds a nested login
 * account, converted from its own table, whose roles pass through convertNamed. A missing account
 * still yields an account record, so callers have to tell it by its id, the text "undefined".
 */
import { JsonUtil } from '@/core/json';
import { AppEnvironment } from '@/core/settings';
import type {
  AccountRecord,
  CallingStatus,
  DeviceRecord,
  EmployeeAccount,
  EmployeeRecord,
  NotificationRecord,
} from '@/domain/records';
import {
  all,
  convert,
  flag,
  jsonOr,
  localDate,
  localTime,
  number,
  text,
  textOr,
  type Field,
  type Fields,
  type ServerRecord,
} from './convert';

const account: Fields<AccountRecord> = {
  id: text('id'),
  type: number('type'),
  name: text('person_full_name'),
  phone: text('phone'),
  email: text('email'),
  username: text('username'),
  extras: text('extras'),
};

const UNKNOWN_PRODUCT = 'Chưa xác định';

/**
 * When two keys are equal, Map keeps the later entry. The entry for the empty code therefore has
 * to stay behind the configured one, or a build without that code would give unknown devices the
 * drivers' app name.
 */
const products: ReadonlyMap<string, string> = new Map([
  [AppEnvironment.DRIVER_APP_PRODUCT, 'Ứng dụng Tolvan Tài xế'],
  // A build that knows no drivers' app has an empty code there.
  ['', UNKNOWN_PRODUCT],
  ['opx', 'Phần mềm Điều hành Nhà xe'],
  ['orn', 'Ứng dụng Điều hành Nhà xe'],
]);

/**
 * The login is a real instant, so its date and time follow the zone of the device on which the app
 * runs: 21:30 UTC reads 04:30 on the next day at +07:00.
 */
const device: Fields<DeviceRecord> = {
  id: text('id'),
  username: text('username'),
  // A missing product and a code outside the table both end in the same label, so the name is not
  // left empty.
  productName: (record) => products.get(text('product')(record)) ?? UNKNOWN_PRODUCT,
  deviceName: text('device_name'),
  deviceModal: text('device_model'),
  ip: text('ip'),
  dateRequestLogin: localDate('last_request_login'),
  timeRequestLogin: localTime('last_request_login'),
  os: text('os'),
  osVersion: text('os_version'),
  browser: text('browser'),
  browserVersion: text('browser_version'),
  status: number('status'),
  createdUser: text('created_user'),
  updatedUser: text('updated_user'),
  extras: text('extras'),
};

/** A missing value stays apart from 0: not a number. */
const strictNumber =
  (name: string): Field<number> =>
  (record) =>
    Number(record[name]);

type Id = string | number;

/** Roles, offices and places have more fields than anybody needs; their names are shown. */
const convertNamed = <Item extends { id: Id; name?: string }>(list: unknown): Item[] =>
  JsonUtil.recordsIn<Item>(list).map((item) => ({ ...item, name: text('name')(item) || undefined }));

/** The login account of a staff member, without its password. */
const employeeAccount: Fields<EmployeeAccount> = {
  username: text('username'),
  agentId: text('agent_id'),
  // Missing roles stay undefined, which keeps them apart from a list that came empty. Null roles
  // within the list are dropped.
  roles: ({ roles }) => (roles === undefined ? undefined : convertNamed(roles)),
  // Handed on just as it came, without a check of its shape.
  operableScope: (record) => record.operable_scope,
  defaultRoute: text('default_route'),
  isLock: flag('is_lock'),
  // The text "undefined" marks a member without an account.
  accountId: (record) => String(record.id),
  is_prg_status: strictNumber('is_prg_status'),
  call_center_id: text('call_center_id'),
  call_center_name: text('call_center_name'),
  cct_agent_id: text('cct_agent_id'),
  cct_extention: text('cct_extention'),
  cct_password: text('cct_password'),
  email: text('email'),
  phone: text('phone'),
};

/**
 * The two readers of numbers differ on purpose here: strictNumber gives NaN for a missing
 * is_prg_status, so it cannot be mistaken for a 0 that was really sent.
 */
const employee: Fields<EmployeeRecord> = {
  id: text('id'),
  agentId: text('agent_id'),
  comp_id: text('comp_id'),
  fullName: text('full_name'),
  phone: text('phone_info'),
  // An absent account is replaced by an empty record, so its texts read "" and its accountId
  // "undefined". The account's password is left behind because the table does not name it.
  account: (record) => convert(employeeAccount, (record.account ?? {}) as ServerRecord),
  dateCreated: localDate('created_date'),
  search: text('search'),
  gender: text('gender'),
  is_prg_status: strictNumber('is_prg_status'),
  birthday: localDate('birthday'),
  address: text('address_info'),
  cityId: text('city_id'),
  districtId: text('district_id'),
  wardId: text('ward_id'),
  type: textOr('0')('type'),
  // The cast changes nothing at run time; the value keeps whatever form the service gave it,
  // unlike the joined text stored for reference members.
  driverType: (record) => record.driver_type as EmployeeRecord['driverType'],
  isWorking: flag('is_working'),
  licenseInfo: text('license_info'),
  note: text('note'),
  quits_at: localDate('quits_at'),
  works_at: localDate('works_at'),
};

/**
 * The content arrives as JSON and is stored as data, with an empty record as its fallback.
 */
const notification: Fields<NotificationRecord> = {
  id: text('id'),
  type: text('type'),
  channel: text('channel'),
  status: text('status'),
  data: jsonOr({})('content'),
  createdAt: text('created_at'),
  sentAt: text('sent_at'),
  extras: text('extras'),
};

/**
 * The id comes from key and is made a number, so "100" and 100 lead to the same status.
 */
const callingStatus: Fields<CallingStatus> = {
  id: number('key'),
  name: text('description'),
  status: number('status'),
  // The colours are collected into one style object together with a corner radius that is the same
  // for these statuses.
  style: (record) => ({
    textColor: text('textColor')(record),
    backgroundColor: text('backgroundColor')(record),
    borderRadius: 4,
  }),
  // The number 1 alone counts; true or the text "1" leaves the status hidden.
  isDisplay: (record) => record.isDisplayORN === 1,
  isDefault: (record) => record.isDefault === 1,
  extras: text('extras'),
};

/**
 * Unlike its neighbours, convertNamed keeps the other fields of an item and returns an empty list,
 * not null, when there is none.
 */
export const staff = {
  convertNamed,
  convertAccount: all(account),
  convertDevice: all(device),
  convertEmployee: all(employee),
  convertNotificationOpx: all(notification),
  convertCallingStatus: all(callingStatus),
};
