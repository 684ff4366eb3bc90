import type { ScreenComponent } from '../runner/definition/screen';
import type { Actions } from './actions';
import type { ScreenName } from './names';
import type { Content } from './objects/object';
import type { Test } from './values/values';

interface Settings {
  /** Who may open the screen, whichever way leads to it; without it, everybody. */
  readonly access?: Test;
  readonly background?: ScreenComponent['backgroundColor'];
  /** Content that doesn't fill the window stands in its middle. */
  readonly centred?: boolean;
  /** Runs when the screen is opened, and when the person comes back to it. */
  readonly onVisit?: Actions;
}

export interface Screen {
  /** As the salon's records have it, blanks at its ends included. */
  readonly name: string;
  readonly settings: Settings;
  readonly content: () => Content;
}

type Trimmed<Name extends string> = Name extends ` ${infer Rest}` | `${infer Rest} ` ? Trimmed<Rest> : Name;
type Stored<Name extends string> = Trimmed<Name> extends ScreenName ? Name : ScreenName;

/** Describes a screen. Its content is only built when the screen is first opened. */
export function screen<const Name extends string>(name: Stored<Name>, content: () => Content): Screen;
export function screen<const Name extends string>(
  name: Stored<Name>,
  settings: Settings,
  content: () => Content,
): Screen;
export function screen(name: string, ...rest: [() => Content] | [Settings, () => Content]): Screen {
  const [settings, content] = rest.length === 1 ? [{}, rest[0]] : rest;
  return { name, settings, content };
}
