const LOOPBACK = /^(localhost|127(\.\d{1,3}){3}|\[::1\])$/;

/** Pages of this server, and of a development server on this machine, may call the services. */
export function allowedOrigin(origin: string, ownHost: string): boolean {
  if (!URL.canParse(origin)) return false;
  const { hostname, host } = new URL(origin);
  return host === ownHost || LOOPBACK.test(hostname);
}

export const crossOriginHeaders = (origin: string, askedHeaders = '') => ({
  'access-control-allow-origin': origin,
  'access-control-allow-methods': 'GET, POST, PUT, DELETE',
  'access-control-allow-headers': askedHeaders,
  'access-control-expose-headers': 'retry-after',
  'access-control-max-age': '600',
  vary: 'origin',
});
