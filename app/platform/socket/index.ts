export { connect } from './connect';
export type { Socket, SocketOptions, SocketState } from './types';
