/** Readers for what clients send: bodies and queries are outside input of any shape. */
export type Fields = Record<string, unknown>;

export const isFields = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const fields = (value: unknown): Fields => (isFields(value) ? value : {});

export const text = (value: unknown): string =>
  typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean' ? String(value) : '';

export const number = (value: unknown): number => Number(text(value)) || 0;

/** A list, a list that arrived as a record of positions, or one value alone. */
export function list(value: unknown): unknown[] {
  if (Array.isArray(value)) return value;
  if (isFields(value)) return Object.values(value);
  return text(value) === '' ? [] : [value];
}

/** Texts of a list that may also come as one text separated by commas. */
export const texts = (value: unknown): string[] =>
  list(value)
    .flatMap((item) => text(item).split(','))
    .filter(Boolean);

export function parseJson(value: unknown): unknown {
  if (typeof value !== 'string') return value;
  try {
    return JSON.parse(value);
  } catch {
    return undefined;
  }
}
