import type {
  AutosaveRole,
  ChoiceProp,
  GlobalMark,
  GroupProp,
  ListProp,
  ObjectProp,
  Prop,
  PropStyle,
} from '../../kits/shared/manifest';
import type { Binding } from '../../runner/definition/binding';
import type { ResolvedFile } from '../../runner/definition/kit';
import type { IconName } from '../../ui/icons/iconProps';
import type { Actions } from '../actions';
import type { Text } from '../values/text';
import type {
  FlagValue,
  ImageValue,
  Inclusion,
  NumberFormula,
  NumberValue,
  Test,
  TextValue,
  Value,
} from '../values/values';
import type { Writer } from './object';
import type { PictureSource } from './pictures';

/** What a screen may give for each type of prop. */
export interface GivenAs {
  text: Text;
  number: number | NumberValue | NumberFormula;
  boolean: boolean | FlagValue;
  color: string;
  icon: IconName;
  image: PictureSource;
  video: Text;
  file: ResolvedFile | Value<'file'>;
  action: Actions;
  condition: Test;
  object: unknown;
}

/** What can be written back: a field of a record, or whether a relation includes a record. */
export interface SavedIn {
  text: TextValue;
  number: NumberValue;
  boolean: FlagValue | Inclusion;
  image: ImageValue;
  file: Value<'file'>;
}

type Given<P> = P extends AutosaveRole & Prop<infer T extends keyof SavedIn>
  ? SavedIn[T]
  : P extends ChoiceProp<infer Choice>
    ? Choice
    : P extends ObjectProp<infer Settings>
      ? Settings
      : P extends GroupProp<infer Members>
        ? GivenProps<Members>
        : P extends ListProp<infer Item>
          ? Rows<Item>
          : P extends Prop<infer T>
            ? GivenAs[T]
            : never;

/** What a screen may give a kit component. Global props are the app's to give. */
export type GivenProps<Declared> = TextStyles<Declared> & {
  readonly [P in keyof Declared as Declared[P] extends GlobalMark ? never : P]?: Given<Declared[P]>;
};

/** The records of a list prop, and the props that each has of its own. */
export class Rows<Item = unknown> {
  constructor(
    readonly shownWhile: readonly Test[],
    readonly write: (writer: Writer) => { readonly binding: Binding; readonly shown: GivenProps<Item> },
  ) {}
}

/** The looks of text props, by their names, unless the component calls something else "styles". */
type TextStyles<Declared> = 'styles' extends keyof Declared
  ? unknown
  : { readonly styles?: { readonly [P in keyof Declared]?: PropStyle } };

/** The compiler lets a function return more than is asked; with this a wrong name is an error there too. */
export type Exactly<Declared, Shown> = {
  [P in keyof Shown]: P extends keyof Declared
    ? Declared[P] extends GroupProp<infer Members>
      ? {
          [M in keyof NonNullable<Shown[P]>]: M extends keyof Members | 'styles'
            ? NonNullable<Shown[P]>[M]
            : NoProp<M>;
        }
      : Shown[P]
    : NoProp<P>;
};

interface NoProp<Name> {
  readonly noPropOfTheComponent: Name;
}
