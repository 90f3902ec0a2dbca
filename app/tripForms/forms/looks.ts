import type { TextKey } from '@/core/texts';

export type RowName =
  | 'date'
  | 'route'
  | 'time'
  | 'categories'
  | 'description'
  | 'template'
  | 'vehicle'
  | 'drivers'
  | 'assistants'
  | 'note'
  | 'along'
  | 'warning';

/** One of the four forms: which rows it has, from top to bottom, and how they look. */
export interface FormLook {
  screen: string;
  rows: readonly RowName[];
  time: { title: TextKey; placeholder: TextKey; sheet: TextKey; refusal: TextKey };
  /** The form makes a trip, and asks for no right to fill it. */
  isNew?: boolean;
  /** What the trip carries stands on tags; else beside check boxes. */
  hasTags?: boolean;
  /** The description may take several lines. */
  isLong?: boolean;
}

const given = ['template', 'vehicle', 'drivers', 'assistants', 'note'] as const;
const edited: readonly RowName[] = ['categories', 'description', ...given];

/** To move a trip asks for the time alone. */
export const moveRows: readonly RowName[] = ['time', 'along', 'warning'];

const usualTime = {
  title: 'input_time',
  placeholder: 'placeholder_time',
  sheet: 'text_select_time',
  refusal: 'error_empty_time',
} as const;

export const looks = {
  TripEnhance: {
    screen: 'screen_trip_enhance',
    rows: ['time', 'categories', ...given],
    time: {
      title: 'input_time_enhance',
      placeholder: 'placeholder_time_enhance',
      sheet: 'text_select_time_enhance',
      refusal: 'error_empty_time_enhance',
    },
    isNew: true,
  },
  TripIntensify: {
    screen: 'screen_trip_intensify',
    rows: ['date', 'route', 'time', ...edited],
    time: {
      title: 'input_time_enhance_2',
      placeholder: 'placeholder_time_enhance_2',
      sheet: 'text_select_time_enhance_2',
      refusal: 'error_empty_time_enhance_2',
    },
    isNew: true,
    hasTags: true,
  },
  TripDetail: { screen: 'screen_trip_detail', rows: edited, time: usualTime, isLong: true },
  TripInfo: { screen: 'screen_trip_info', rows: edited, time: usualTime, hasTags: true },
} as const satisfies Record<string, FormLook>;
