export interface Vibration {
  /** One vibration of the device's usual length. */
  vibrate(): void;
}
