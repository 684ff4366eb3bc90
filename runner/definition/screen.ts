import type { ActionGroups, ActionRef } from './action';
import type { Binding, Condition } from './binding';
import type { LayoutObject, LayoutObjectOf } from './object';
import type { ScalarType } from './schema';
import type { Color } from './style';

/** The height of the status bar for which every screen is designed. */
export const STATUS_BAR = 20;

/** The layout version whose objects push one another down; any other lays them out in the flow. */
export const PUSHING = '0.3';

/** An object in flat form: enough to find out what kinds of input a screen holds. */
export interface FlatObject {
  readonly id: string;
  readonly type: LayoutObject['type'];
  readonly fieldTypes?: readonly ScalarType[];
}

export interface ScreenComponent {
  readonly id: string;
  /** Kept exactly, outer blanks included: analytics receives it so. */
  readonly name: string;
  readonly type: 'component';
  readonly layoutVersion: string;
  readonly width: number;
  readonly height: number;
  readonly layout: {
    readonly body: readonly LayoutObjectOf<'wrapper'>[];
    /** The layer of bars that stay while the body scrolls. */
    readonly fixed: readonly LayoutObjectOf<'wrapper'>[];
  };
  readonly objects: readonly FlatObject[];
  /** What the screen's objects read, by binding id; a list's or form's own binding by object id. */
  readonly dataBindings: Readonly<Record<string, Binding>>;
  /** Every object's groups by object id. Never run from here: they say what must be fetched. */
  readonly actions: Readonly<Record<string, ActionGroups>>;
  readonly componentActions?: ActionGroups;
  readonly onVisit?: ActionRef | null;
  /** A route to the screen opens it only while this holds. */
  readonly access?: Condition;
  readonly statusBarStyle: 'dark' | 'light' | 'hidden';
  readonly keyboardBehavior: 'default' | 'avoid';
  readonly reverseScroll?: boolean;
  readonly backgroundColor?: Color;
  readonly backgroundImage?: string | null;
  readonly backgroundSize?: 'cover' | 'contain';
  /** Which part of the picture shows, or where a small one stands; without it, the middle. */
  readonly backgroundPositionX?: 'left' | 'center' | 'right';
  readonly backgroundPositionY?: 'top' | 'center' | 'bottom';
}
