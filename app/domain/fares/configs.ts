type Value = string | number;

/** Seats that cost the same, apart from the others of the vehicle. */
export interface SeatGroup {
  code: string;
  name?: string;
  /** Seat keys */
  seats?: string[];
  /** Serves the seats that no group lists. */
  default?: unknown;
  color?: string;
}

/** A price list (`type` 1) or a promotion (`type` 2), with the trips that it applies to. */
export interface FareConfig {
  id?: Value;
  type?: number;
  name?: string;
  note?: string;
  status?: Value;
  /** "YYYY-MM-DD" */
  start_date?: string;
  end_date?: string;
  date_of_week?: unknown;
  date_of_week_value?: Value;
  /** 1 ordinary trips, 2 reinforcement trips, else both. */
  trip_type?: number;
  /** Departure times; "0" is any. */
  times?: string;
  enhance_trip?: unknown;
  enhance_from_time?: string;
  enhance_to_time?: string;
  seat_template?: Value;
  resource_id?: Value;
  /** Sales channels, one bit each; 0 is all. */
  apply_for?: Value;
  promotion_type?: string;
  fill_rate?: number;
  min_fill_rate?: number;
  /** Minutes before departure */
  trip_date_relative_from?: number;
  trip_date_relative_to?: number;
  is_priority?: number;
  created_date?: Value;
  fare_info?: string;
  meal_info?: string;
  groups?: SeatGroup[] | null;
  discount_type?: number;
}
