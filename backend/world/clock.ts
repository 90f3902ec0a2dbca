const VIETNAM = 7 * 3_600_000;
const DAY = 86_400_000;

/** The world's time. Its days are Vietnamese ones, whatever the zone of this machine. */
export class Clock {
  constructor(private readonly fixed?: number) {}

  now(): number {
    return this.fixed ?? Date.now();
  }

  iso(): string {
    return new Date(this.now()).toISOString();
  }

  /** "YYYY-MM-DD HH:mm:ss" as the clocks in Vietnam show it. */
  wall(offset = 0): string {
    return wallOf(this.now() + offset);
  }

  /** The date some days from today. */
  day(days = 0): string {
    return this.wall(days * DAY).slice(0, 10);
  }
}

export const wallOf = (instant: number) => new Date(instant + VIETNAM).toISOString().slice(0, 19).replace('T', ' ');

export const instantOf = (wall: string) => Date.parse(`${wall.replace(' ', 'T')}Z`) - VIETNAM;

export const addDays = (date: string, days: number) =>
  new Date(Date.parse(`${date}T00:00:00Z`) + days * DAY).toISOString().slice(0, 10);

/** How many days the second date lies after the first. */
export const daysBetween = (from: string, to: string) =>
  (Date.parse(`${to}T00:00:00Z`) - Date.parse(`${from}T00:00:00Z`)) / DAY;
