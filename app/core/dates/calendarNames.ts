const twoDigits = (number: number) => String(number).padStart(2, '0');

const months = (name: (number: string) => string) =>
  Array.from({ length: 12 }, (_, index) => name(twoDigits(index + 1)));

/** What calendars call months and days, whatever the language of the texts. Days begin with Sunday. */
export const calendarNames = {
  months: months((number) => `Tháng ${number} /`),
  shortMonths: months((number) => `Th${number}`),
  days: ['Chủ nhật', 'Thứ 2', 'Thứ 3', 'Thứ 4', 'Thứ 5', 'Thứ 6', 'Thứ 7'],
  shortDays: ['CN', 'T2', 'T3', 'T4', 'T5', 'T6', 'T7'],
} as const;
