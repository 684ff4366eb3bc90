export type RecordId = number | string;

export interface RecordMeta {
  readonly datasourceId: string;
  readonly tableId?: string;
  readonly collectionId?: string;
  readonly id: RecordId;
  /** The service's own time of the record; its `updated_at` may be that of a change made here. */
  readonly updatedAt?: string | undefined;
}

/** A record as the database service sends it: its fields stand under their field ids. */
export interface StoredRecord {
  readonly id: RecordId;
  readonly updated_at?: string;
  readonly _meta?: RecordMeta;
  readonly [fieldId: string]: unknown;
}

export interface ImageValue {
  readonly url: string;
  readonly filename?: string;
  readonly metadata?: ImageMetadata;
}

export interface ImageMetadata {
  readonly width?: number;
  readonly height?: number;
  readonly blurHash?: string;
}

export interface FileValue {
  readonly url: string;
  readonly filename?: string;
  readonly size?: number;
}

export interface Coordinates {
  readonly latitude: number;
  readonly longitude: number;
}

/** A place as the database service names it; further members stay readable by their names. */
export interface LocationValue {
  readonly coordinates: Coordinates;
  readonly fullAddress: string;
  readonly name: string;
  readonly [member: string]: unknown;
}
