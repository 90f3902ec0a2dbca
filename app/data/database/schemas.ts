/*
 * Describes the local tables once, for the compiler and for the database. `Tables` ties each table
 * to its record type, and `schemas` must name a kind for each field of that record, so a field
 * added to a record does not compile until it has its column here. The layout creates and alters
 * the tables from this list, and the statements take their column order from it. `id` and `extras`
 * are left out because both add them to every table themselves.
 */
import type {
  AgentRecord,
  AreaRecord,
  CompanyRecord,
  ExtraFeeRecord,
  GoodsNotificationRecord,
  HistoryRecord,
  MemberRecord,
  OfficeRecord,
  PaymentRecord,
  ReasonRecord,
  SeatRecord,
  ServiceRecord,
  ShiftRecord,
  ShippingPackageRecord,
  TemplateRecord,
  VehicleRecord,
  WarehouseRecord,
} from '@/domain/records';

/** The records of each local table. */
export interface Tables {
  /**
   * A key is also the name of the table in the file. Renaming one makes the next opening drop the
   * old table with its rows and create an empty one.
   */
  ServiceSchema: ServiceRecord;
  MemberSchema: MemberRecord;
  TemplateSchema: TemplateRecord;
  SeatSchema: SeatRecord;
  VehicleSchema: VehicleRecord;
  /**
   * `trips` holds JSON as text and is parsed only when a method is checked against a departure.
   */
  PaymentSchema: PaymentRecord;
  ReasonSchema: ReasonRecord;
  CompanySchema: CompanyRecord;
  ShiftSchema: ShiftRecord;
  AreaSchema: AreaRecord;
  WarehouseSchema: WarehouseRecord;
  ExtraFeeSchema: ExtraFeeRecord;
  ShippingPackageSchema: ShippingPackageRecord;
  /**
   * Where `isSync` is added to a table that already has rows, those rows get 1 instead of the
   * usual 0.
   */
  HistorySchema: HistoryRecord;
  /**
   * `moneyCollector` is a number, not a flag, so it is read back as a number. Rows older than the
   * column get 1.
   */
  AgentSchema: AgentRecord;
  NotificationSchema: GoodsNotificationRecord;
  OfficeSchema: OfficeRecord;
}

export type TableName = keyof Tables;

/**
 * Decides the SQL type, the default and the way back: a flag is stored as 0 or 1 and read as a
 * boolean, while the other two come back as the database gives them. Existing columns are matched
 * by name alone, so a new kind under an old name does not alter a column that is already in a
 * file.
 */
export type ColumnKind = 'text' | 'number' | 'flag';

/**
 * What is neither boolean nor number counts as text.
 */
type ColumnType<T> = T extends boolean ? 'flag' : T extends number ? 'number' : 'text';

/** Every field but `id` and `extras`, which each table has. */
type Columns<T> = { [Name in keyof Omit<T, 'id' | 'extras'>]-?: ColumnType<T[Name]> };

/** The one list behind the tables, their types, their growth and every write. */
export const schemas: { readonly [Name in TableName]: Columns<Tables[Name]> } = {
  ServiceSchema: {
    code: 'text',
    name: 'text',
    description: 'text',
    special: 'text',
    status: 'number',
    uri: 'text',
    port: 'text',
    query: 'text',
    user: 'text',
    refId: 'text',
    defaultParam: 'text',
    icon: 'text',
    extra: 'text',
    sortOrder: 'number',
    created: 'text',
    updated: 'text',
  },
  MemberSchema: { type: 'number', name: 'text', phone: 'text', email: 'text', driver: 'text', isWorking: 'flag' },
  TemplateSchema: {
    type: 'number',
    name: 'text',
    label: 'text',
    note: 'text',
    info: 'text',
    lockPositions: 'text',
    unlockPositions: 'text',
  },
  SeatSchema: { type: 'number', name: 'text', status: 'number', detail: 'text', templateId: 'text' },
  VehicleSchema: {
    phone: 'text',
    license: 'text',
    template: 'text',
    unlockPositions: 'text',
    driverIds: 'text',
    assistantIds: 'text',
  },
  PaymentSchema: {
    type: 'number',
    name: 'text',
    status: 'number',
    begin: 'number',
    end: 'number',
    detail: 'text',
    banks: 'text',
    trips: 'text',
  },
  ReasonSchema: { type: 'number', name: 'text', source: 'text' },
  CompanySchema: { type: 'number', name: 'text', fullName: 'text', address: 'text', vTypeId: 'text' },
  ShiftSchema: { name: 'text', timeStart: 'text', timeEnd: 'text' },
  AreaSchema: {
    name: 'text',
    alias: 'text',
    cityId: 'text',
    districtId: 'text',
    isTransitArea: 'flag',
    isTransitTicketArea: 'flag',
    isTransitCargoArea: 'flag',
    status: 'number',
  },
  WarehouseSchema: {
    type: 'number',
    code: 'text',
    name: 'text',
    address: 'text',
    phone: 'text',
    hotline: 'text',
    status: 'number',
    cityId: 'number',
    stateId: 'number',
    areaId: 'number',
    isCommodityOffice: 'flag',
  },
  ExtraFeeSchema: { name: 'text', criteriaName: 'text', isConfigured: 'flag' },
  ShippingPackageSchema: { name: 'text', autoFeeSettings: 'text' },
  HistorySchema: { type: 'number', name: 'text', date: 'text', time: 'text', data: 'text', isSync: 'flag' },
  AgentSchema: {
    type: 'number',
    code: 'text',
    name: 'text',
    address: 'text',
    phone: 'text',
    baseCommission: 'number',
    baseCommissionUnit: 'number',
    cargoCommission: 'number',
    cargoCommissionUnit: 'number',
    depositStatus: 'number',
    depositWarning: 'number',
    availableFund: 'number',
    currentBalance: 'number',
    cancellationTimeDefault: 'number',
    moneyCollector: 'number',
  },
  NotificationSchema: {
    type: 'text',
    title: 'text',
    content: 'text',
    status: 'text',
    data: 'text',
    categoryId: 'text',
    createdDate: 'text',
    createdUser: 'text',
    isRead: 'flag',
  },
  OfficeSchema: { type: 'number', code: 'text', name: 'text', address: 'text', phone: 'text' },
};

/**
 * Follows the list above, so a new table is created, gets its statements and is emptied at the end
 * of a session without further entries. The cast is needed because `Object.keys` returns plain
 * strings.
 */
export const tableNames = Object.keys(schemas) as TableName[];

/** Stay when the company changes: they are the same for all of its users. */
export const sharedTables: ReadonlySet<TableName> = new Set<TableName>(['ServiceSchema', 'CompanySchema']);
