/*
 * Gives the rest of the app ready-made reads of the reference tables, one handler for each
 * subject. Each call queries the table afresh. Lists that people look through by name are sorted
 * after the query, in Vietnamese order; areas, reasons and companies keep the order in which they
 * were stored.
 */
import { sortByName } from '@/core/text';
import { KWBDatabase } from './database';
import { all, differs, equals, type Filter } from './filter';
import type { TableName, Tables } from './schemas';

/**
 * Narrows the fields to those that hold text, since the sorting compares strings.
 */
type NameField<T> = { [Field in keyof T]: T[Field] extends string ? Field : never }[keyof T] & string;

/** A table in the order of a name, as Vietnamese readers expect it. */
const sorted = <Name extends TableName>(table: Name, field: NameField<Tables[Name]>, filter?: Filter<Tables[Name]>) =>
  sortByName(KWBDatabase.read(table, filter), (record) => record[field] as string);

/**
 * The filter is a plain object that no query changes, so one can serve all three member lists. Its
 * `true` is bound as 1.
 */
const isWorking = equals<Tables['MemberSchema']>('isWorking', true);
const ofSource = (source: string) => equals<Tables['ReasonSchema']>('source', source);

export const TemplateHandler = { getTemplate: () => sorted('TemplateSchema', 'name') };
export const VehicleHandler = { getVehicle: () => sorted('VehicleSchema', 'license') };
export const MemberHandler = {
  getMember: () => sorted('MemberSchema', 'name', isWorking),
  // Becomes ("type" = ? AND "isWorking" = ?) with the values 2 and 1.
  getDriver: () => sorted('MemberSchema', 'name', all(equals('type', 2), isWorking)),
  getAssistant: () => sorted('MemberSchema', 'name', all(equals('type', 4), isWorking)),
};
export const AreaHandler = { getArea: () => KWBDatabase.read('AreaSchema', equals('status', 1)) };
export const OfficeHandler = { getOffice: () => sorted('OfficeSchema', 'name') };
export const AgentHandler = { getAgent: () => sorted('AgentSchema', 'name') };
export const ReasonHandler = {
  getReason: () => KWBDatabase.read('ReasonSchema', ofSource('OPX')),
  getReasonByExcludeType: (type: number) =>
    KWBDatabase.read('ReasonSchema', all(ofSource('OPX'), differs('type', type))),
  getContractReason: () => KWBDatabase.read('ReasonSchema', ofSource('OPX_CTRACT')),
  getReceiptReason: () => KWBDatabase.read('ReasonSchema', ofSource('SLX')),
};
export const CompanyHandler = { getCompany: () => KWBDatabase.read('CompanySchema') };
