export const JsonUtil = {
  /** The value of a JSON text; null when the text is missing or broken. */
  parseJsonString(text?: string | null): unknown {
    if (!text) return null;
    try {
      return JSON.parse(text);
    } catch {
      return null;
    }
  },

  /** The record that a JSON text holds, or that is there already; anything else counts as an empty one. */
  recordIn(value: unknown): Readonly<Record<string, unknown>> {
    const record = typeof value === 'string' ? JsonUtil.parseJsonString(value) : value;
    return typeof record === 'object' && record !== null ? (record as Record<string, unknown>) : {};
  },

  /** The records of a list, or of the JSON text of one. What is no record is passed over; anything else counts as an empty list. */
  recordsIn<Item = Readonly<Record<string, unknown>>>(value: unknown): readonly Item[] {
    const list = typeof value === 'string' ? JsonUtil.parseJsonString(value) : value;
    return JsonUtil.listIn<Item>(list).filter((item) => typeof item === 'object' && item !== null);
  },

  /** The values of a list; anything else counts as an empty one. */
  listIn: <Item = unknown>(value: unknown): readonly Item[] => (Array.isArray(value) ? (value as Item[]) : []),

  /** The text in which one screen hands its parameters to the next. */
  buildDefaultParam(value?: object | null): string {
    return value ? JSON.stringify(value) : '';
  },

  jsonCookieToCookieString(cookies?: Record<string, { value: string }> | null): string {
    return Object.entries(cookies ?? {})
      .map(([name, { value }]) => `${name}=${value}; `)
      .join('');
  },
};
