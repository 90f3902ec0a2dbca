/** A group of the passenger list in the drivers' app. */
export interface DisplayOrderItem {
  /** Its place in the stored text, by which it is known. */
  index: number;
  text: string;
  /** "1": shown */
  isDisplay: string;
  /** Groups stand by this number. */
  value: string;
}
