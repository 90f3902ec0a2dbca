export type PushData = Record<string, unknown>;

export interface PushMessage {
  /** "" when the sender gave none */
  id: string;
  title?: string;
  body?: string;
  data: PushData;
}

export type PushPermission = 'granted' | 'denied' | 'unasked';

export interface PushHandlers {
  /** A message came while the app is open. */
  onMessage(message: PushMessage): void;
  /** The user tapped a notice. */
  onTap(data: PushData): void;
}

export interface Push {
  subscribe(handlers: PushHandlers): () => void;
  /** What the notice carried whose tap started the app. */
  launching(): Promise<PushData | undefined>;
  show(notice: Pick<PushMessage, 'title' | 'body' | 'data'>): Promise<void>;
  setBadge(count: number): void;

  permission(): Promise<PushPermission>;
  requestPermission(): Promise<boolean>;
  /** The address of this device for messages; nothing when it has none. One that was given up is not given again. */
  token(): Promise<string | undefined>;
  /** Ends the device's address and takes its notices off the screen. Nobody has to be signed in. False: it may still hold. */
  giveUp(): Promise<boolean>;
  onTokenChange(handler: (token: string) => void): () => void;

  /** The push service learns who uses the device, in which language, and what its own notices depend on. */
  login(externalId: string): void;
  logout(): void;
  setLanguage(code: string): void;
  addTrigger(key: string, value: string): void;
}
