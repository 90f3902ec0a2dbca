export interface CaptureOptions {
  /** How wide the picture is wanted, in pixels. One that is wider is scaled by whoever uses it. */
  width?: number;
  /** The view holds a page of the web. */
  isWebPage?: boolean;
}
