/** "lost" ends with the next "connected"; what was sent in between is gone. */
export type SocketState = 'connected' | 'lost';

export interface SocketOptions {
  /** A host or an origin; "" is where the page itself came from. */
  url: string;
  /** Asked at each connection. */
  token(): string;
}

/** One connection. It opens again by itself, and so do the channels that are watched. */
export interface Socket {
  watch(channel: string, handler: (message: unknown) => void): () => void;
  onState(handler: (state: SocketState) => void): () => void;
  /** Ends the wait for the next try to connect, if there is one. */
  hurry(): void;
  close(): void;
}
