export interface Links {
  /** Hands an address or a "tel:" number to the system; false when nothing there opens it. */
  open(url: string): Promise<boolean>;
  /** The system's settings of this app, where a refused permission can be given again. */
  openSettings(): Promise<void>;
  /** The link that started the app. */
  initial(): Promise<string | undefined>;
  /** Links that reach the running app. */
  subscribe(handler: (url: string) => void): () => void;
}
