/*
 * An empty url means the page's own origin; without a window it stays empty and the socket does
 * nothing.
 */
import { connect as connectTo } from './connect';
import type { SocketOptions } from './types';

export type { Socket, SocketOptions, SocketState } from './types';

const pageOrigin = () => (typeof window === 'undefined' ? '' : window.location.origin);

export const connect = ({ url, token }: SocketOptions) => connectTo({ url: url || pageOrigin(), token });
