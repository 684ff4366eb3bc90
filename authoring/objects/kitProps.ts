import type { IconName } from '../../ui/icons/iconProps';
import type { ChoiceProp, GroupProp, ListProp, Prop, PropStyle } from '../../kits/shared/manifest';
import type { Actions } from '../actions';
import type { Text } from '../values/text';
import type { FlagValue, NumberFormula, NumberValue } from '../values/values';
import type { PictureSource } from './pictures';

interface GivenAs {
  text: Text;
  number: number | NumberValue | NumberFormula;
  boolean: boolean | FlagValue;
  color: string;
  icon: IconName;
  image: PictureSource;
  action: Actions;
}

type Given<P> =
  P extends ChoiceProp<infer Choice>
    ? Choice
    : P extends GroupProp<infer Members>
      ? GivenProps<Members>
      : P extends Prop<infer T extends keyof GivenAs>
        ? GivenAs[T]
        : never;

/** What a screen may give a kit component. A list gets its records on their own. */
export type GivenProps<Declared> = TextStyles<Declared> & {
  readonly [P in keyof Declared as Declared[P] extends ListProp ? never : P]?: Given<Declared[P]>;
};

/** The looks of text props, by their names, unless the component calls something else "styles". */
type TextStyles<Declared> = 'styles' extends keyof Declared
  ? unknown
  : { readonly styles?: { readonly [P in keyof Declared]?: PropStyle } };

/** The props that each record of the component's list has of its own. */
export type ItemOf<Declared> = {
  [P in keyof Declared]: Declared[P] extends ListProp<infer Item> ? Item : never;
}[keyof Declared];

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
