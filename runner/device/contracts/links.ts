import type { Answer } from './answer';

export interface LinkFailure {
  /** For the console. */
  readonly message: string;
}

export interface Links {
  /** Opens a web page over the app, or outside where there is no in-app browser. */
  openPage(address: string): Promise<Answer<void, LinkFailure>>;
  /**
   * Keeps a window for the next page, where a browser opens none later than at a tap. Returns how to give it up.
   */
  reserveWindow(): () => void;
  /** Closes the page that lies over the app, if there is one. */
  closePage(): void;
  /** Hands any address (web, "tel:", "mailto:", another app's) to the system. Addresses that run code are refused. */
  openOutside(address: string): Promise<Answer<void, LinkFailure>>;
  /** The address that opened the app; in the browser, that of the page. */
  openedBy(): Promise<string | null>;
  /** Tells each address that is handed to the running app. Returns how to stop. */
  onOpened(listener: (address: string) => void): () => void;
}
