import { Refusal } from './http/Refusal';
import type { Charge } from './payments/intents';

/** What left the server for people's phones, mail boxes and banks. It goes no further than this list. */
type Message =
  | { readonly kind: 'mail'; readonly to: string; readonly title: string; readonly body: string }
  | {
      readonly kind: 'push';
      /** The ids of the users whom the sender named. */
      readonly to: readonly number[];
      /** Their registered devices. */
      readonly devices: readonly string[];
      readonly title: string;
      readonly body: string;
      readonly payload: unknown;
    }
  /** `by`: the id of the user whose card was charged. */
  | ({ readonly kind: 'payment'; readonly by: number } & Charge);

export type Outbox = (Message & { readonly sentAt: string })[];

/** Only a demo keeps messages, since some hold temporary passwords. Elsewhere people are told that none leaves. */
export function send(outbox: Outbox | undefined, message: Message) {
  if (!outbox) throw new Refusal(501, 'メールとプッシュ通知はまだ送れません。');
  outbox.push({ ...message, sentAt: new Date().toISOString() });
}
