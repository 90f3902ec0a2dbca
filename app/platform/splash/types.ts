export interface Splash {
  /** Keeps the picture of the start until `hide`. */
  hold(): void;
  hide(): void;
}
