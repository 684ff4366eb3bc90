/** What left the server for people's phones and mail boxes. Here it goes no further than this list. */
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
    };

export type Outbox = (Message & { readonly sentAt: string })[];

export const send = (outbox: Outbox, message: Message) =>
  void outbox.push({ ...message, sentAt: new Date().toISOString() });
