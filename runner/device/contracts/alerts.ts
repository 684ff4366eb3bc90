import type { ReactNode } from 'react';

export interface AlertMessage {
  readonly title: string;
  readonly message?: string | undefined;
  /** The label of the one button, "OK" when not given. */
  readonly button?: string | undefined;
}

export interface AlertQuestion<Choice extends string> {
  readonly title: string;
  readonly message?: string | undefined;
  /** One button each, in this order; three at most, which is what Android shows. */
  readonly choices: readonly AlertChoice<Choice>[];
}

export interface AlertChoice<Choice extends string> {
  readonly choice: Choice;
  readonly label: string;
}

/**
 * Messages and choices over whatever is on show. When several are raised at once, the browser shows them one
 * after another; Android shows the newest and answers the others as closed.
 */
export interface Alerts {
  /** Shows a message; resolves once the person has closed it. */
  show(alert: AlertMessage): Promise<void>;
  /** Lets the person choose; null when they close it without a choice. */
  choose<Choice extends string>(question: AlertQuestion<Choice>): Promise<Choice | null>;
}

export interface AlertHostProps {
  /** The app's own. */
  readonly fontFamily: string;
}

/** Draws the browser's alerts. Place it once, at the root; on the phone it draws nothing. */
export type AlertHost = (props: AlertHostProps) => ReactNode;
