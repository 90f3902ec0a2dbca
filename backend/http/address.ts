/** Clients outside a browser need whole addresses, so those of this server get the name by which it was called. */
export const withOrigin = (json: string, origin: string) =>
  json.replace(/"(?=\/(pages|sinks|report)\/)/g, `"${origin}`);

/** The address without its query, readable where it can be read. */
export function pathOf(url: string): string {
  const path = url.split('?')[0] ?? '';
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}
