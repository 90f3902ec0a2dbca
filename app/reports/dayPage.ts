/** A page of the home tab. */
export interface DayPageProps {
  /** The day shown; without it, today. */
  date?: string;
}

/** A part of such a page. */
export type OfDay = Required<DayPageProps>;
