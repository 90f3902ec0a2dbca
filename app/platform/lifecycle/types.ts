export type AppState = 'active' | 'background' | 'inactive';

export interface Lifecycle {
  current(): AppState;
  subscribe(handler: (state: AppState) => void): () => void;
}
