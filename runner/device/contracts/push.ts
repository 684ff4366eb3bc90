export interface PushMessage {
  readonly title: string;
  readonly body: string;
  /** What the sender attached, for instance a `route`. */
  readonly payload: Readonly<Record<string, unknown>>;
}

export interface PushListeners {
  /** The device's push token, as soon as it is known and whenever it changes. */
  onToken(token: string): void;
  /** A message that arrived while the app was open; the system shows nothing. */
  onReceived(message: PushMessage): void;
  /** A message that the person opened, also the one that started the app. */
  onOpened(message: PushMessage): void;
}

export interface Push {
  /** The set-up is for the push service of a page, where there is one. Returns how to stop. */
  listen(listeners: PushListeners, webConfig?: Readonly<Record<string, unknown>>): () => void;
  /** Asks the person once; says whether messages may be shown. */
  requestPermission(): Promise<boolean>;
}
