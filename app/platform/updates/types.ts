export interface Updates {
  /**
   * Takes a newer signed bundle and starts it at once; one that comes late runs from the next start on. Without an update
   * address it does nothing.
   */
  checkAtStart(): Promise<void>;
  restart(): Promise<void>;
  /** Names the bundle that runs when it came over the air, else "". */
  label: string;
}
