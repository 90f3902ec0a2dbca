/** A page of the home tab. */
export interface DayPageProps {
  /** The day shown; without it, the one that it is when the page reads. */
  date?: string;
}
