/*
 * Turns the server's lists of warehouses, fees, packages and notifications into flat records of
 * the app. A missing value becomes "", 0 or false here, so screens need not check for undefined. A
 * notification is gathered from three levels: the record, its data, and the body inside that data.
 */
import type { ExtraFeeRecord, GoodsNotificationRecord, ShippingPackageRecord, WarehouseRecord } from '@/domain/records';
import { all, flag, jsonOr, number, text, textOr, type Field, type Fields, type ServerRecord } from './convert';

/**
 * The phone is the first of the two fields that holds something.
 */
const warehouse: Fields<WarehouseRecord> = {
  id: text('id'),
  type: number('type'),
  code: text('code'),
  name: text('name'),
  address: text('address'),
  phone: text('phone_info', 'phone'),
  hotline: text('hotline_info'),
  status: number('status'),
  cityId: number('city_id'),
  stateId: number('state_id'),
  areaId: number('area_id'),
  isCommodityOffice: flag('is_commodity_office'),
  extras: text('extras'),
};

const extraFee: Fields<ExtraFeeRecord> = {
  id: text('id'),
  name: text('name'),
  criteriaName: text('criteria_name'),
  isConfigured: flag('is_configured'),
  extras: text('extras'),
};

/**
 * The settings stay JSON text: a missing value gives "[]", not a list.
 */
const shippingPackage: Fields<ShippingPackageRecord> = {
  id: text('id'),
  name: text('name'),
  autoFeeSettings: jsonOr([])('AutoFeeSettings'),
  extras: text('extras'),
};

/**
 * Stands in for missing data, so that reading a field of it gives "" and does not throw, which
 * would cost the whole list.
 */
const dataOf = (record: ServerRecord) => (record.data ?? {}) as ServerRecord;
const bodyOf = (record: ServerRecord) => (dataOf(record).body ?? {}) as ServerRecord;

/** The message's own value, else the record's. */
const inBody =
  (name: string): Field<string> =>
  (record) =>
    text(name)(bodyOf(record)) || text(name)(record);

const notification: Fields<GoodsNotificationRecord> = {
  id: text('id'),
  type: inBody('type'),
  // Title and content come from data alone, with no fallback to the record.
  title: (record) => text('title')(dataOf(record)),
  content: (record) => text('value')(dataOf(record)),
  status: inBody('status'),
  data: jsonOr({})('data'),
  categoryId: textOr('0')('category_id'),
  createdDate: inBody('created_date'),
  createdUser: inBody('created_user'),
  isRead: flag('seen_at'),
  extras: text('extras'),
};

/** Records of the goods system, which this edition only keeps room for. */
export const goods = {
  convertWarehouse: all(warehouse),
  convertExtraFee: all(extraFee),
  convertShippingPackage: all(shippingPackage),
  convertNotificationCgx: all(notification),
};
