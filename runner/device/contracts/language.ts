/** What the person set on the device, read anew at each call. */
export interface Language {
  /** The preferred language's tag, such as "ja-JP"; "en-US" when the device names none. */
  tag(): string;
  /** Its two or three lower-case letters, such as "ja". */
  code(): string;
}
