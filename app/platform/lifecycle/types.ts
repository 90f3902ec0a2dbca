export type AppState = 'active' | 'background' | 'inactive';

export interface Lifecycle {
  current(): AppState;
  subscribe(handler: (state: AppState) => void): () => void;
  /** Resolves when there is a window to draw in, mostly at once: a message can start the app behind all others. */
  inSight(): Promise<void>;
}
