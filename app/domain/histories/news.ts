type Details = Readonly<Record<string, unknown>>;

const isSame = (a: unknown, b: unknown) => a === b || JSON.stringify(a) === JSON.stringify(b);

/** Whether an entry of a history sets one of the fields, and to something else than the entry before it. */
export const isNews = (entry: Details, older: Details | undefined, ...fields: readonly string[]): boolean =>
  fields.some((field) => Boolean(entry[field]) && !isSame(entry[field], older?.[field]));
