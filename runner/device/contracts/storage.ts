/** Texts kept on the device under keys, across restarts. */
export interface SecureStorage {
  /** The text under the key; null when there is none or it can't be read. */
  read(key: string): Promise<string | null>;
  /** Says whether the text was kept. */
  write(key: string, text: string): Promise<boolean>;
  /** Says whether the key is gone. */
  remove(key: string): Promise<boolean>;
}

/** Ordinary storage can also list its keys; secure storage can't on the phone. */
export interface KeyValueStorage extends SecureStorage {
  keys(): Promise<readonly string[]>;
}
