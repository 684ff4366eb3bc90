import type { StoredRecord } from '../../runner/definition/record';
import { datasourceId } from '../../app/schema';
import type { Requester } from '../sessions/sessions';
import type { Row } from '../storage/row';
import type { Store } from '../storage/store';
import { mayRead } from './checkRights';
import { getFields, getRelation, isFarSide, isRelation } from './schema';

/** The relations to send along, each with those to send along inside it. */
export interface Includes {
  readonly [fieldId: string]: Includes;
}

const nobody: readonly number[] = [];

export const toIds = (value: unknown): readonly number[] =>
  Array.isArray(value) ? value : typeof value === 'number' ? [value] : nobody;

/** The records as one requester may see them. Made anew for each request, since it remembers relations. */
export class Reader {
  readonly #store: Store;
  readonly #requester: Requester;
  readonly #farSides = new Map<string, ReadonlyMap<number, readonly number[]>>();

  constructor(store: Store, requester: Requester) {
    this.#store = store;
    this.#requester = requester;
  }

  mayRead = (row: Row) => mayRead(this.#requester, row);

  /** All records of the table that the requester may see, oldest first. */
  list = (tableId: string): Row[] => [...this.#store.rows(tableId).values()].filter(this.mayRead);

  find = (tableId: string, id: number): Row | undefined => this.#store.find(tableId, id);

  /** The ids of the records to which the relation leads. */
  getRelatedIds(row: Row, fieldId: string): readonly number[] {
    const relation = getRelation(row.tableId, fieldId);
    if (!relation) return nobody;
    if (!isFarSide(relation)) return toIds(row.fields[fieldId]);
    return this.#getFarSide(relation.tableId, fieldId).get(row.id) ?? nobody;
  }

  getRelated(row: Row, fieldId: string): Row[] {
    const tableId = getRelation(row.tableId, fieldId)?.tableId ?? '';
    return this.getRelatedIds(row, fieldId).flatMap(id => this.find(tableId, id) ?? []);
  }

  /** What a condition on the field is tested with. */
  getValue(row: Row, fieldId: string): unknown {
    if (fieldId === 'id') return row.id;
    if (fieldId === 'created_at') return row.createdAt;
    if (fieldId === 'updated_at') return row.updatedAt;
    const relation = getRelation(row.tableId, fieldId);
    return relation && isFarSide(relation) ? this.getRelatedIds(row, fieldId) : row.fields[fieldId];
  }

  /** The form in which a record leaves the server: no passwords, and to-many relations only when asked for. */
  toSent(row: Row, includes: Includes = {}, counts: readonly string[] = []): StoredRecord {
    const { id, tableId } = row;
    const sent: Record<string, unknown> & { id: number } = {
      id,
      created_at: row.createdAt,
      updated_at: row.updatedAt,
      _meta: { datasourceId, tableId, id },
    };
    for (const [fieldId, { type }] of getFields(tableId)) {
      const inner = includes[fieldId];
      if (isRelation(type) && inner) {
        const related = this.getRelated(row, fieldId).map(other => this.#toIncluded(other, inner));
        sent[fieldId] = type.type === 'belongsTo' ? (related[0] ?? null) : related;
      } else if (!isRelation(type) || type.type === 'belongsTo') {
        if (type !== 'password') sent[fieldId] = row.fields[fieldId] ?? null;
      }
    }
    for (const fieldId of counts) {
      if (getRelation(tableId, fieldId)) sent[`${fieldId}_count`] = this.getRelatedIds(row, fieldId).length;
    }
    return sent;
  }

  /** Of a record that the requester may not see, others may still tell that they lead to it. */
  #toIncluded = (row: Row, includes: Includes) => (this.mayRead(row) ? this.toSent(row, includes) : row.id);

  #getFarSide(tableId: string, fieldId: string): ReadonlyMap<number, readonly number[]> {
    const known = this.#farSides.get(fieldId);
    if (known) return known;
    const farSide = new Map<number, number[]>();
    for (const row of this.#store.rows(tableId).values()) {
      for (const id of toIds(row.fields[fieldId])) {
        const leadingHere = farSide.get(id);
        if (leadingHere) leadingHere.push(row.id);
        else farSide.set(id, [row.id]);
      }
    }
    this.#farSides.set(fieldId, farSide);
    return farSide;
  }
}
