/*
 * Maps each picker route to the rules its list needs: where the rows come from, which of them are
 * already picked, and what text stands for a row. An entry holds functions, so a list is taken
 * from the stores or the database when a picker asks for it, and not when the module loads. The
 * opener's route param goes through `chosen`, together with the source, to become the picked rows.
 */
import { DateUtil } from '@/core/dates';
import type { ParamOf } from '@/core/navigation';
import type { TextKey } from '@/core/texts';
import { CompanyHandler, MemberHandler } from '@/data/database';
import { CompanyStore, SessionStore, TemplateStore, VehicleStore } from '@/data/stores';
import { generatePeriods, type HalfMonthPeriod } from '@/domain/dates';
import type { CompanyRecord } from '@/domain/records';
import { departureTimes, NOT_ASSIGNED } from '@/domain/trips';

export interface Listed {
  id: string | number;
  name?: string;
  license?: string;
}

/** What one picker lists, and what its opener had chosen. */
interface Kind<Item extends Listed, Param> {
  placeholder: TextKey;
  source: () => readonly Item[];
  /**
   * The source comes along for params that hold only an id or a pair of dates and must be matched
   * to a row.
   */
  chosen: (param: Param, source: readonly Item[]) => readonly Item[];
  /** Shown and searched */
  textOf: (item: Item) => string;
  /** How much of the text stands out; all of it is alike without. */
  boldOf?: (item: Item) => string;
  /** A tap on a row is the choice. */
  isSingle?: boolean;
  /** Chooses the trips that have none of the kind. */
  notAssigned?: Item;
}

/**
 * Checks an entry against its own item and param types, then erases both so that one table can
 * hold them all. From there on the compiler no longer notices a param that belongs to another
 * picker.
 */
const kind = <Item extends Listed, Param = never>(of: Kind<Item, Param>) => of as unknown as Kind<Listed, object>;

const nameOf = ({ name = '' }: Listed) => name;
const notAssigned = (name: string) => ({ id: NOT_ASSIGNED, name });

const span = ({ fromDate, toDate }: HalfMonthPeriod) =>
  `${DateUtil.convertLocal(fromDate)} - ${DateUtil.convertLocal(toDate)}`;

/** The pickers by their routes. */
export const kinds = {
  CompanyPicker: kind<CompanyRecord, ParamOf<'CompanyPicker'>>({
    placeholder: 'input_search_company',
    source: CompanyHandler.getCompany,
    // The param holds an id, not a record; an id that the list lacks picks nothing.
    chosen: ({ company }, companies) => companies.filter(({ id }) => id === company),
    textOf: ({ name, fullName }) => name || fullName,
    isSingle: true,
  }),
  RoutePicker: kind<Listed, ParamOf<'RoutePicker'>>({
    placeholder: 'input_search_route',
    source: () => SessionStore.routes,
    chosen: ({ routes = [] }) => routes,
    textOf: nameOf,
  }),
  TemplatePicker: kind<Listed, ParamOf<'TemplatePicker'>>({
    placeholder: 'input_search_template',
    source: () => TemplateStore.templates,
    chosen: ({ templates = [] }) => templates,
    textOf: nameOf,
    notAssigned: notAssigned('Chưa gán loại xe'),
  }),
  VehiclePicker: kind<Listed, ParamOf<'VehiclePicker'>>({
    placeholder: 'input_search_vehicle',
    source: () => VehicleStore.vehicles,
    chosen: ({ vehicles = [] }) => vehicles,
    textOf: ({ license = '' }) => license,
    notAssigned: { id: NOT_ASSIGNED, license: 'Chưa gán biển số xe' },
  }),
  DriverPicker: kind<Listed, ParamOf<'DriverPicker'>>({
    placeholder: 'input_search_driver',
    source: MemberHandler.getDriver,
    chosen: ({ drivers = [] }) => drivers,
    textOf: nameOf,
    notAssigned: notAssigned('Chưa gán tài xế'),
  }),
  AssistantPicker: kind<Listed, ParamOf<'AssistantPicker'>>({
    placeholder: 'input_search_assistant',
    source: MemberHandler.getAssistant,
    chosen: ({ assistants = [] }) => assistants,
    textOf: nameOf,
    notAssigned: notAssigned('Chưa gán phụ xe'),
  }),
  TripV3Picker: kind<Listed, ParamOf<'TripV3Picker'>>({
    placeholder: 'input_search_trip',
    source: () => departureTimes(CompanyStore.journeys),
    chosen: ({ trips = [] }) => trips,
    textOf: nameOf,
  }),
  PeriodPicker: kind<HalfMonthPeriod, ParamOf<'PeriodPicker'>>({
    placeholder: 'input_search_period',
    source: () => generatePeriods(DateUtil.getCurrent()),
    // Periods are generated anew at each call, so they are matched by their dates and not by
    // identity. Without a period the first comparison fails, which keeps `period.toDate` from
    // being read.
    chosen: ({ period }, periods) =>
      periods.filter(({ fromDate, toDate }) => fromDate === period?.fromDate && toDate === period.toDate),
    // The name comes first, then the dates as "01/05/2024 - 15/05/2024", so a search can match
    // either.
    textOf: (period) => `${period.name} ${span(period)}`,
    boldOf: nameOf,
    isSingle: true,
  }),
};

export type PickerName = keyof typeof kinds;
