/** A record that lacks a packed text reads like an empty one. */
export type Packed = string | null | undefined;

/** The packed text that is there; anything else, a number for one, counts as none. */
export const packedIn = (value: unknown): string => (typeof value === 'string' ? value : '');

/**
 * How a value stands inside a packed text. `write` may be given the text that the value was read from:
 * whatever the format does not name, unknown fields and longer tails, is then taken over from it.
 */
export interface Codec<T> {
  read(text: Packed): T;
  write(value: NoInfer<T>, over?: string): string;
}

export interface RecordCodec<T> extends Codec<T> {
  write(value: Partial<T>, over?: string): string;
}

export function partsOf(packed: unknown, separator: string): string[] {
  const given = packedIn(packed);
  return given ? given.split(separator) : [];
}

type Fields = Record<string, readonly [position: number, codec: Codec<unknown>]>;
type ValueOf<C> = C extends Codec<infer T> ? T : never;
type Shape<F extends Fields> = { -readonly [K in keyof F]: ValueOf<F[K][1]> };

/** A separator that somebody typed would shift every field behind it. */
export const text: Codec<string> = {
  read: (field) => field ?? '',
  write: (value) => value.replace(/[|~:]/g, ' '),
};

/** A text made of separators itself, passed on as it is. */
export const raw: Codec<string> = {
  read: (field) => field ?? '',
  write: (value) => value,
};

export const number: Codec<number> = {
  read: (field) => Number(field) || 0,
  write: String,
};

/**
 * Fields by their position between separators. `blank` is the text that a new record starts from: it gives the
 * number of fields and the fixed values among them.
 */
export function record<F extends Fields>(separator: string, fields: F, blank = ''): RecordCodec<Shape<F>> {
  const entries = Object.entries(fields);
  return {
    read(packed) {
      const parts = partsOf(packed, separator);
      return Object.fromEntries(
        entries.map(([name, [position, codec]]) => [name, codec.read(parts[position])]),
      ) as Shape<F>;
    },
    write(value, over) {
      const parts = (over ?? blank).split(separator);
      for (const [name, [position, codec]] of entries) {
        const field: unknown = value[name];
        const before = over === undefined ? undefined : parts[position];
        if (field === undefined || (before !== undefined && codec.read(before) === field)) continue;
        while (parts.length < position) parts.push('');
        parts[position] = codec.write(field, before);
      }
      return parts.join(separator);
    },
  };
}

/** Items between separators, behind the `lead` (a version, mostly) where the format has one. */
export function list<T>(separator: string, item: Codec<T>, lead?: string): Codec<T[]> {
  return {
    read(packed) {
      const parts = partsOf(packed, separator);
      return parts.slice(lead === undefined ? 0 : 1).map((part) => item.read(part));
    },
    write(values) {
      const parts = values.map((value) => item.write(value));
      return (lead === undefined ? parts : [lead, ...parts]).join(separator);
    },
  };
}

/** Keeps what was read from long texts that many records share, such as seat layouts. The results are never changed. */
export function remembered<T>(read: (packed: string) => T, most = 200): (packed: Packed) => T {
  const known = new Map<string, T>();
  return (given) => {
    const packed = packedIn(given);
    const before = known.get(packed);
    if (before !== undefined) return before;
    if (known.size >= most) known.clear();
    const value = read(packed);
    known.set(packed, value);
    return value;
  };
}
