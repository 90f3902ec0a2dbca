export type ScreenOrientation = 'portrait' | 'landscape';

export interface Orientation {
  current(): Promise<ScreenOrientation>;
  lock(orientation: ScreenOrientation): Promise<void>;
  subscribe(handler: (orientation: ScreenOrientation) => void): () => void;
}
