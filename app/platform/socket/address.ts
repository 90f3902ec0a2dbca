export interface SocketAddress {
  hostname: string;
  port: number;
  secure: boolean;
}

const LOOPBACK = /^(localhost|\[::1\]|127(\.\d{1,3}){3})$/;
const PLAIN: ReadonlySet<string> = new Set(['http:', 'ws:']);

/** Only this machine may be spoken to in the clear. */
export function socketAddress(url: string): SocketAddress | undefined {
  const origin = url.includes('://') ? url : `ws://${url}`;
  if (!URL.canParse(origin)) return undefined;
  const { hostname, port, protocol } = new URL(origin);
  const secure = !(LOOPBACK.test(hostname) && PLAIN.has(protocol));
  return { hostname, port: Number(port) || (secure ? 443 : 80), secure };
}
