import type { Binding, BindingSource, Condition } from '../../runner/definition/binding';
import type { Picture, PictureName, ScreenName } from '../names';

/** What a value needs to know while its screen is written down. */
export interface Scope {
  readonly screenId: string;
  readonly screenNamed: (name: ScreenName) => string;
  readonly pictureNamed: (name: PictureName) => Picture;
  /** The id of an object on this screen, by the key that its builder gave it. */
  readonly idOf: (key: object) => string;
  /** Where the value of an input is kept: its id, with the lists around it before it. */
  readonly inputIdOf: (key: object) => string | readonly string[];
  /** The id under which the records of the list being written are stored. */
  readonly listId: string;
  readonly newId: () => string;
  /** A binding with an id of its own. In an attribute it also tells the screen what to fetch. */
  readonly bind: <More extends Partial<Condition>>(read: Read, more?: More) => Binding & More;
  /** A binding to what lies behind a relation of the listed records, which are then fetched with it. */
  readonly include: (source: BindingSource) => Binding;
}

/** Writes down where a value comes from. */
export type Read<Source = BindingSource> = (scope: Scope) => Source;
