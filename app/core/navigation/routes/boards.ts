import type { DateRange, HalfMonthPeriod } from '@/domain/dates';
import type { CompanyRecord } from '@/domain/records';
import type { TripClassifier, TripPickerFilter } from '@/domain/trips';
import type { Named, Nothing, Screen } from './screen';

/** What a filter offers to choose. */
interface Choices {
  statuses: readonly Named[];
  categories: readonly { id: number; name: string }[];
  /** Windows such as "06:00|11:59" */
  times: readonly Named[];
}

/** Chooses some records for one field of a filter; none takes the filter away. */
type PickerOf<Field extends keyof TripClassifier> = Screen<
  Required<Pick<TripClassifier, Field>>,
  Required<TripClassifier>[Field]
>;

/** Boards, their filters, and whatever records are picked from. */
export interface BoardScreens {
  TripFilter: Screen<{ filter: TripPickerFilter } & Pick<Choices, 'times' | 'statuses'>, TripPickerFilter>;
  OperatorTimer: Screen<{ timer: DateRange }, DateRange>;
  /** "group" among the fields offers the groups of routes. */
  OperatorClassifier: Screen<
    { classifier: TripClassifier; fields: readonly string[] } & Pick<Choices, 'statuses' | 'categories'>,
    TripClassifier
  >;
  OperatorStatistic: Screen;
  CompanyPicker: Screen<{ company: string }, CompanyRecord>;
  RoutePicker: PickerOf<'routes'>;
  AreaPicker: Screen<{ index: number }>;
  TripPicker: Screen<Nothing, boolean>;
  /** The trips of one route; for a return trip it opens on the day after. It answers when a trip was picked. */
  TripV2Picker: Screen<{ baseId: string; rounding: boolean }, boolean>;
  /** Times of departure */
  TripV3Picker: Screen<{ trips: readonly Named[] }, readonly Named[]>;
  TemplatePicker: PickerOf<'templates'>;
  VehiclePicker: PickerOf<'vehicles'>;
  DriverPicker: PickerOf<'drivers'>;
  AssistantPicker: PickerOf<'assistants'>;
  PeriodPicker: Screen<{ period: Pick<HalfMonthPeriod, 'fromDate' | 'toDate'> }, HalfMonthPeriod>;
}
