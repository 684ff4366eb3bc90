interface AlertContent {
  readonly title: string;
  readonly message: string | undefined;
  readonly buttons: readonly string[];
}

export interface RaisedAlert extends AlertContent {
  readonly id: number;
  /** Ends the alert with the index of the pressed button, or null when it was closed without one. */
  close(pressed: number | null): void;
}

let raised: readonly RaisedAlert[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

/** Shows the alert once those before it are closed, and resolves to what `close` was given. */
export function raiseAlert(content: AlertContent): Promise<number | null> {
  return new Promise(resolve => {
    const id = ++lastId;
    const close = (pressed: number | null) => {
      replaceRaised(raised.filter(alert => alert.id !== id));
      resolve(pressed);
    };
    replaceRaised([...raised, { ...content, id, close }]);
  });
}

export const alertOnShow = (): RaisedAlert | null => raised[0] ?? null;

export function onAlertChange(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

function replaceRaised(alerts: readonly RaisedAlert[]) {
  raised = alerts;
  listeners.forEach(listener => listener());
}
