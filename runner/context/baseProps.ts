import type { ComponentType, ReactNode } from 'react';
import type { ViewStyle } from 'react-native';
import type { AppDefinition } from '../definition/app';
import type { LayoutObject, LayoutObjectOf, ObjectType } from '../definition/object';
import type { StoredRecord } from '../definition/record';
import type { ScreenComponent } from '../definition/screen';

/** The row whose objects are drawn: its record, and its place in the list. */
export interface DrawnRow {
  readonly record: StoredRecord;
  readonly index: number;
}

export type RenderChildren = (children: readonly LayoutObject[], row?: DrawnRow) => ReactNode;

/**
 * What every object component receives. Whether the screen is on top and has its data comes from
 * `useScreenActivity`, so that only those who ask are drawn again when it changes.
 */
export interface BaseProps<T extends ObjectType = ObjectType> {
  /** In the form of the current device class; colours and fonts are resolved already. */
  readonly object: LayoutObjectOf<T>;
  readonly component: ScreenComponent;
  readonly app: AppDefinition;
  /** Names this drawn instance; an object in two rows has two. */
  readonly pushId: string;
  /**
   * The style of the object's outermost view. It fills the place that the screen has made for the object, or puts
   * the view there; without a height, the content decides.
   */
  readonly box: ViewStyle;
  /** The value of the object's own binding; undefined while it isn't loaded. */
  readonly bindingData: unknown;
  /** The screen lays the object out; otherwise it stands in the flow, as a form's fields do. */
  readonly isResponsiveComponent: boolean;
  readonly renderChildren: RenderChildren;
  /** The object's children, drawn; a list draws its own. */
  readonly children?: ReactNode;
}

export type ObjectClasses = { readonly [T in ObjectType]: ComponentType<BaseProps<T>> };
