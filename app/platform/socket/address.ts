/*
 * Turns a host or origin into connection parts, dropping encryption only for a loopback host with
 * a plain or missing scheme.
 */
import { isLoopback } from '../loopback';

export interface SocketAddress {
  hostname: string;
  port: number;
  secure: boolean;
}

const PLAIN: ReadonlySet<string> = new Set(['http:', 'ws:']);

export function socketAddress(url: string): SocketAddress | undefined {
  const origin = url.includes('://') ? url : `ws://${url}`;
  if (!URL.canParse(origin)) return undefined;
  const { hostname, port, protocol } = new URL(origin);
  const secure = !(isLoopback(hostname) && PLAIN.has(protocol));
  // A missing port reads as "" and so as 0, which picks the default.
  return { hostname, port: Number(port) || (secure ? 443 : 80), secure };
}
