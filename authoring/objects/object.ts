import type { ActionRef } from '../../runner/definition/action';
import type { Binding } from '../../runner/definition/binding';
import type { CommonAttributes, ObjectAttributes, ObjectType } from '../../runner/definition/object';
import type { ScalarType } from '../../runner/definition/schema';
import type { Actions } from '../actions';
import type { Nested } from '../nested';
import type { Read, Scope } from '../values/scope';
import type { Test } from '../values/values';

/** Where an object stands, where the order of the content doesn't say it. */
export interface ObjectPosition {
  /** The space above it, instead of its container's gap. */
  readonly above?: number | undefined;
  /** The space at its sides, instead of its container's; 0 goes from edge to edge. */
  readonly side?: number | undefined;
  /** Without a width, the object takes all the space there is. */
  readonly width?: number | undefined;
  /** Where an object with a width stands; without it, in the middle. */
  readonly align?: 'left' | 'right' | undefined;
  readonly height?: number | undefined;
  /** A bar that keeps its place while the body scrolls; "between" fills what the other bars leave. */
  readonly pinned?: 'top' | 'bottom' | 'between' | undefined;
}

export interface Common extends ObjectPosition {
  readonly tap?: Actions | undefined;
  /** What a screen reader calls the object, if its texts don't say it. */
  readonly accessibleName?: string | undefined;
}

/** The pictures built into the app, whose shapes give objects their heights. */
export type Pictures = Pick<Scope, 'pictureNamed'>;

export interface Size {
  readonly height: number;
  /** The height depends on what is shown; this one is a guess. */
  readonly grows?: boolean;
}

/** How the objects inside another one are arranged. */
export interface Inside {
  readonly content: Content;
  /** Below one another, side by side, or over one another. */
  readonly flow: 'down' | 'across' | 'over';
  readonly gap: number;
  readonly padding: number;
}

/** Writes one object down. */
export interface Writer extends Scope {
  /** Gives the object a group of actions that an attribute can name. */
  readonly act: (actions: Actions) => ActionRef;
}

export interface Written<T extends ObjectType> {
  readonly attributes: ObjectAttributes[T] & Partial<CommonAttributes>;
  /** The records of a list or the record of a form. */
  readonly boundTo?: { readonly read: Read } & Partial<Binding>;
  /** The attributes that hold actions. */
  readonly actionRefs?: readonly string[];
  /** The kinds of input that a form holds. */
  readonly fieldTypes?: readonly ScalarType[];
}

/** One thing on a screen, not yet written down. */
export interface ScreenObject<T extends ObjectType = ObjectType> {
  /** Other objects refer to this one by its key. */
  readonly key: object;
  readonly type: T;
  readonly common: Common;
  /** All must hold for the object to show. */
  readonly shownWhile: readonly Test[];
  readonly size: (width: number, pictures: Pictures) => Size;
  readonly inside?: Inside;
  readonly write: (writer: Writer) => Written<T>;
}

export type Content = Nested<ScreenObject>;

type Description<T extends ObjectType> = Pick<ScreenObject<T>, 'type' | 'write'> & Partial<ScreenObject<T>>;

export const describe = <T extends ObjectType>(description: Description<T>): ScreenObject<T> => ({
  key: {},
  common: {},
  shownWhile: [],
  size: () => ({ height: 0 }),
  ...description,
});

const commonKeys = new Set(['above', 'side', 'width', 'align', 'height', 'pinned', 'tap', 'accessibleName']);

/** Splits the options that every object has from those of its own type. */
export function splitCommon<Options extends Common>(options: Options) {
  const entries = Object.entries(options);
  const pick = (isCommon: boolean) =>
    Object.fromEntries(entries.filter(([key]) => commonKeys.has(key) === isCommon));
  return { common: pick(true) as Common, own: pick(false) as Omit<Options, keyof Common> };
}
