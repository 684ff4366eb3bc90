import type { Fields, Row } from './row';

type NewRow = Partial<Omit<Row, 'id' | 'tableId'>>;

/** What one write does to the stored records: all of it, or nothing. */
export class Change {
  readonly saved = new Map<number, Row>();
  readonly removed = new Map<number, Row>();
  readonly #findStored: (row: Row) => Row | undefined;
  #lastId: number;

  constructor(lastId: number, findStored: (row: Row) => Row | undefined) {
    this.#lastId = lastId;
    this.#findStored = findStored;
  }

  get lastId() {
    return this.#lastId;
  }

  create(tableId: string, { fields = {}, secrets = {}, ...times }: NewRow): Row {
    const now = new Date().toISOString();
    this.#lastId += 1;
    return this.#save({
      id: this.#lastId,
      tableId,
      createdAt: now,
      updatedAt: now,
      ...times,
      fields,
      secrets,
    });
  }

  /** Puts a record back as it stands. */
  restore(row: Row) {
    this.#save(row);
  }

  /** Lays the values over those that the record holds by now. A record that is gone stays gone. */
  update(row: Row, fields: Fields, secrets: Row['secrets'] = {}): Row {
    const current = this.saved.get(row.id) ?? this.#findStored(row);
    if (!current) return row;
    return this.#save({
      ...current,
      updatedAt: new Date().toISOString(),
      fields: { ...current.fields, ...fields },
      secrets: { ...current.secrets, ...secrets },
    });
  }

  remove(row: Row) {
    this.saved.delete(row.id);
    this.removed.set(row.id, row);
  }

  #save(row: Row): Row {
    this.saved.set(row.id, row);
    return row;
  }
}
