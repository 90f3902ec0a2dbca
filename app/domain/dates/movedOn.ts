/**
 * A date that somebody chose stays, and so does one that was past by then. The one that was today by itself moves on
 * with the day, and so does one ahead once the day has passed it: nobody means to sell yesterday's buses.
 */
export function movedOn(date: string, chosenOn: string, today: string): string {
  const isOvertaken = chosenOn <= date && date < today;
  return isOvertaken || date === chosenOn ? today : date;
}
