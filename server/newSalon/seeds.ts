import { tables } from '../../app/schema';
import { DAY, startOfDay, toStoredDateText, toStoredDayText } from '../../runner/data/pure/dates';
import type { TableName } from '../records/schema';
import type { SavedRecord } from '../records/writing/replaceRecords';

/** A record that a salon begins with. Others lead to it. */
export type Seed = SavedRecord;

/** What a seed says for a field of each kind: moments for dates, a picture's name, other seeds. */
interface SeedValues {
  text: string;
  number: number;
  boolean: boolean;
  date: number;
  dateOnly: number;
  image: string;
  belongsTo: Seed;
  manyToMany: readonly Seed[];
}

type Fields<Name extends TableName> = (typeof tables)[Name]['fields'];

export type Values<Name extends TableName> = {
  readonly [Field in keyof Fields<Name>]?: Fields<Name>[Field] extends {
    kind: infer Kind extends keyof SeedValues;
  }
    ? SeedValues[Kind]
    : never;
};

const stored: { readonly [Kind in keyof SeedValues]: (value: SeedValues[Kind]) => unknown } = {
  text: text => text,
  number: number => number,
  boolean: boolean => boolean,
  date: toStoredDateText,
  dateOnly: toStoredDayText,
  image: name => ({ url: `demo/${name}.png`, filename: `${name}.png` }),
  belongsTo: ({ id }) => id,
  manyToMany: rows => rows.map(({ id }) => id),
};

interface Addition {
  /** Hashed passwords by field id. */
  readonly secrets?: Readonly<Record<string, string>>;
  readonly createdAt?: number;
}

/** The records as they grow. They get the same ids each time, and the order in which they are added. */
export class Seeds {
  readonly rows: Seed[] = [];
  readonly now = Date.now();
  /** Where this server is reached: the demo's links lead there. */
  readonly address: string;

  readonly #daysAgo: number;

  constructor({ address = '', daysAgo = 0 } = {}) {
    this.address = address;
    this.#daysAgo = daysAgo;
  }

  inDays = (days: number) => this.now + days * DAY;
  /** As the app writes the ends of coupons and the next day for a draw. */
  startOfDayIn = (days: number) => startOfDay(this.inDays(days));

  add<Name extends TableName>(
    table: Name,
    values: Values<Name>,
    { secrets = {}, createdAt }: Addition = {},
  ): Seed {
    const id = this.rows.length + 1;
    const moment = createdAt ?? this.inDays(-this.#daysAgo) + id;
    const fields = Object.fromEntries(
      Object.entries(values).map(([name, value]) => toStored(tables[table].fields, name, value)),
    );
    const seed = {
      id,
      tableId: tables[table].id,
      createdAt: toStoredDateText(moment),
      values: { ...fields, ...secrets },
    };
    this.rows.push(seed);
    return seed;
  }
}

function toStored(fields: object, name: string, value: unknown): [string, unknown] {
  const { id, kind } = (fields as Record<string, { id: string; kind: keyof SeedValues }>)[name]!;
  return [id, (stored[kind] as (value: unknown) => unknown)(value)];
}
