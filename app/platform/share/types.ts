export interface Share {
  /** Offers a text or an address to the other apps of the device; false when nothing took it. */
  text(text: string): Promise<boolean>;
}
