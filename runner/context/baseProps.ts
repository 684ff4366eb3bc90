import type { ComponentType, ReactNode } from 'react';
import type { AppDefinition } from '../definition/app';
import type { LayoutObject, LayoutObjectOf, ObjectType } from '../definition/object';
import type { RecordId, StoredRecord } from '../definition/record';
import type { ScreenComponent } from '../definition/screen';

/** The row whose objects are drawn: its record, and its place in the list. */
export interface DrawnRow {
  readonly record: StoredRecord;
  readonly index: number;
}

export type RenderChildren = (children: readonly LayoutObject[], row?: DrawnRow) => ReactNode;

/** The box that the object fills; the wrapper around it has already put it in its place. */
export interface ObjectBox {
  readonly width: '100%';
  /** Absent: the content decides. */
  readonly height?: number;
}

/** What every object component receives. */
export interface BaseProps<T extends ObjectType = ObjectType> {
  /** Colours and fonts are resolved already. */
  readonly object: LayoutObjectOf<T>;
  readonly component: ScreenComponent;
  readonly app: AppDefinition;
  /** Names this drawn instance; an object in two rows has two. */
  readonly pushId: string;
  readonly box: ObjectBox;
  /** The screen is on top and has its data. */
  readonly active: boolean;
  readonly topScreen: boolean;
  /** The value of the object's own binding; undefined while it isn't loaded. */
  readonly bindingData: unknown;
  /** The outermost list row around the object. */
  readonly listItemId: RecordId | undefined;
  readonly isResponsiveComponent: boolean;
  readonly renderChildren: RenderChildren;
  readonly children?: ReactNode;
}

export type ObjectClasses = { readonly [T in ObjectType]: ComponentType<BaseProps<T>> };
