import type { RecordId } from './record';

/*
 * An object can be drawn several times: once for each row of a list. A push id names one drawn instance.
 */

/** What a drawn instance last told of itself. A list's row tells only that it is drawn. */
export interface Report {
  readonly height?: number;
  readonly visible?: boolean;
  /** The records that a list shows; absent while they aren't loaded. */
  readonly listItems?: readonly RecordId[];
}

/** Where a drawn instance stands inside its container. */
export interface DrawnBox {
  readonly y: number;
  readonly height: number;
}

export type Reports = Readonly<Record<string, Report | undefined>>;

/** Null: a group that is drawn, though everything in it has given up its room. */
export type DrawnBoxes = Readonly<Record<string, DrawnBox | null>>;
