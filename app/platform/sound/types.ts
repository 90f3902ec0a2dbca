/** The sounds that come with the app. */
export type SoundName = 'scanned';

export interface Sound {
  /** Plays from the start. A device that is mute, or cannot play it, stays silent. */
  play(name: SoundName): void;
}
