const SERVER_DATE = /^(\d\d)[-/](\d\d)[-/](\d{4})$/;

/** "DD-MM-YYYY" and "YYYY-MM-DD" are both in use; here it is always the latter. */
export const readDate = (text: string) => text.slice(0, 10).replace(SERVER_DATE, '$3-$2-$1');

/** Holds write "HH:mm DD-MM-YYYY", changes "YYYY-MM-DD HH:mm". */
export function readMoment(text: string): string {
  const [first = '', second = ''] = text.trim().split(/[ T]/);
  const [date, time] = first.includes(':') ? [second, first] : [first, second];
  return date ? `${readDate(date)} ${time.slice(0, 5) || '00:00'}` : '';
}

/** Wall time as the services send it: with a "Z" that means nothing. */
export const sentMoment = (wall: string) => (wall ? `${wall.slice(0, 16).replace(' ', 'T')}:00.000Z` : null);

/** The date of a moment as people read it: "05/03/2024". */
export const writtenDate = (wall: string) => wall.slice(0, 10).split('-').reverse().join('/');
