/** What people are told who connect an account of the payment service. */
type ConnectionMessage =
  | { readonly type: 'stripe'; readonly success: true; readonly stripeAccountId: string }
  | { readonly type: 'stripe'; readonly success: false; readonly error: string };

type Listener = (message: ConnectionMessage) => void;

interface Connection {
  readonly listeners: Set<Listener>;
  /** For an app that wasn't listening when it came. */
  result?: ConnectionMessage | undefined;
}

/** More than one salon has at once. Whoever is pushed out opens the app's page again. */
const MOST = 1000;

/** The accounts that are being connected, each under a namespace that only the member's app knows. */
export class Connections {
  readonly #open = new Map<string, Connection>();

  open(namespace: string) {
    if (this.isOpen(namespace)) return;
    this.#open.set(namespace, { listeners: new Set() });
    const [oldest] = this.#open.keys();
    if (this.#open.size > MOST && oldest !== undefined) this.#open.delete(oldest);
  }

  isOpen = (namespace: string) => this.#open.has(namespace);

  /** Somebody is on the page: what was told of an earlier try no longer counts. */
  begin(namespace: string) {
    const connection = this.#open.get(namespace);
    if (connection) connection.result = undefined;
  }

  tell(namespace: string, message: ConnectionMessage) {
    const connection = this.#open.get(namespace);
    if (!connection) return;
    connection.result = message;
    connection.listeners.forEach(listener => listener(message));
  }

  /** Answers how to stop. */
  listen(namespace: string, listener: Listener): () => void {
    const { listeners, result } = this.#open.get(namespace) ?? { listeners: new Set() };
    listeners.add(listener);
    if (result) listener(result);
    return () => void listeners.delete(listener);
  }
}
