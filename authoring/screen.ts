import type { ScreenComponent } from '../runner/definition/screen';
import type { Actions } from './actions';
import type { ScreenName } from './names';
import type { Content } from './objects/object';

interface Settings {
  readonly background?: ScreenComponent['backgroundColor'];
  /** Content that is lower than the window stands in its middle. */
  readonly centred?: boolean;
  /** Runs when the screen is opened, and when the person comes back to it. */
  readonly onVisit?: Actions;
}

export interface Screen {
  /** As it is stored, with its outer blanks. */
  readonly name: string;
  readonly settings: Settings;
  readonly content: () => Content;
}

type Trimmed<Name extends string> = Name extends ` ${infer Rest}` | `${infer Rest} ` ? Trimmed<Rest> : Name;
type Stored<Name extends string> = Trimmed<Name> extends ScreenName ? Name : ScreenName;

/** Describes a screen; its content is only asked for when the screen is first opened. */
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
