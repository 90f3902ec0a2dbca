/** The part of the socket client that the app uses; the package comes without types. */
declare module 'socketcluster-client/lib/clientsocket' {
  export interface SocketOptions {
    hostname: string;
    port: number;
    secure: boolean;
    path: string;
    autoReconnectOptions: { initialDelay: number; randomness: number; multiplier: number; maxDelay: number };
    authEngine: {
      loadToken(): Promise<string | null>;
      saveToken(name: string, token: string): Promise<string>;
      removeToken(): Promise<null>;
    };
  }

  export default class ClientSocket {
    constructor(options: SocketOptions);
    /** Whether the client itself is about to connect again. */
    pendingReconnect: boolean;
    connect(): void;
    disconnect(): void;
    listener(event: 'connect' | 'close'): AsyncIterable<unknown>;
    subscribe(channel: string): AsyncIterable<unknown>;
    unsubscribe(channel: string): void;
    closeChannel(channel: string): void;
    closeAllChannels(): void;
    closeAllListeners(): void;
  }
}
