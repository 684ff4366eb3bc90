export type Fields = Readonly<Record<string, unknown>>;

/**
 * A stored record. A relation stands on its own side only: a belongs-to field holds the other
 * record's id, a many-to-many field a list of ids.
 */
export interface Row {
  readonly id: number;
  readonly tableId: string;
  readonly createdAt: string;
  readonly updatedAt: string;
  readonly fields: Fields;
  /** Hashed passwords by field id, and which request has made the record. They never leave the server. */
  readonly secrets: Readonly<Record<string, string>>;
}
