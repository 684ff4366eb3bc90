import { Change } from './change';
import type { Database } from './database';
import type { Row } from './row';
import { createTables, readLastId, readRows, toRow, toStatements } from './statements';

type Rows = ReadonlyMap<number, Row>;

const noRows: Rows = new Map();

/**
 * All records, in memory for reading and in the database for keeping. Nobody else writes to that
 * database while this process holds it, so the two always agree.
 */
export class Store {
  readonly #database: Database;
  readonly #tables = new Map<string, Map<number, Row>>();
  #lastId: number;
  #lastWrite: Promise<unknown> = Promise.resolve();

  static async open(database: Database): Promise<Store> {
    await database.write(createTables);
    const rows = await database.read<Parameters<typeof toRow>[0]>(readRows);
    const [last] = await database.read<{ id: number }>(readLastId);
    return new Store(database, rows.map(toRow), last?.id ?? 0);
  }

  private constructor(database: Database, rows: readonly Row[], lastId: number) {
    this.#database = database;
    this.#lastId = lastId;
    rows.forEach(row => this.#keep(row));
  }

  /** The records of a table by id, oldest first. */
  rows(tableId: string): Rows {
    return this.#tables.get(tableId) ?? noRows;
  }

  find(tableId: string, id: unknown): Row | undefined {
    return typeof id === 'number' ? this.rows(tableId).get(id) : undefined;
  }

  findBy(tableId: string, fieldId: string, value: unknown): Row | undefined {
    for (const row of this.rows(tableId).values()) if (row.fields[fieldId] === value) return row;
    return undefined;
  }

  *allRows(): Iterable<Row> {
    for (const table of this.#tables.values()) yield* table.values();
  }

  /**
   * Makes one change after the other, so each is worked out from what the one before has left.
   * Where `work` throws, nothing is written. Resolves once the change is safe.
   */
  write<Result>(work: (change: Change) => Result): Promise<Result> {
    const written = this.#lastWrite.then(async () => {
      const change = new Change(this.#lastId, ({ tableId, id }) => this.find(tableId, id));
      const result = work(change);
      await this.#database.write(toStatements(change));
      this.#lastId = change.lastId;
      change.removed.forEach(({ tableId, id }) => this.#tables.get(tableId)?.delete(id));
      change.saved.forEach(row => this.#keep(row));
      return result;
    });
    this.#lastWrite = written.catch(() => undefined);
    return written;
  }

  async close() {
    await this.#lastWrite;
    await this.#database.close();
  }

  #keep(row: Row) {
    const table = this.#tables.get(row.tableId);
    if (table) table.set(row.id, row);
    else this.#tables.set(row.tableId, new Map([[row.id, row]]));
  }
}
