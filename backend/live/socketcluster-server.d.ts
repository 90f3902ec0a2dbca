/** The part of the socket server that the back end uses; the package comes without types. */
declare module 'socketcluster-server' {
  import type { Server } from 'node:http';

  export interface ServerSocket {
    authToken: unknown;
    disconnect(code?: number, reason?: string): void;
  }

  export interface Action {
    type: string;
    SUBSCRIBE: string;
    channel?: string;
    socket: ServerSocket;
    allow(): void;
    block(reason: Error): void;
  }

  export interface SocketServer {
    MIDDLEWARE_HANDSHAKE: string;
    MIDDLEWARE_INBOUND: string;
    clients: Record<string, ServerSocket>;
    exchange: { transmitPublish(channel: string, data: unknown): Promise<void> };
    setMiddleware(type: string, run: (actions: AsyncIterable<Action>) => Promise<void>): void;
    close(): Promise<void>;
  }

  export interface Options {
    path?: string;
    allowClientPublish?: boolean;
    authEngine?: { verifyToken(token: string | null): Promise<unknown>; signToken(): Promise<string> };
  }

  export function attach(server: Server, options: Options): SocketServer;
}
