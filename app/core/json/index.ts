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
