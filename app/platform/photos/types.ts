export type PhotoSource = 'camera' | 'gallery';

export interface Photos {
  /** Asks whether the app may use it. "blocked" is refused for good: the system asks no more. */
  ask(source: PhotoSource): Promise<'granted' | 'denied' | 'blocked'>;
  /** A JPEG of at most 720 × 1280 as Base64 text, whatever was taken; nothing when the user turns away. */
  take(source: PhotoSource): Promise<string | undefined>;
}
