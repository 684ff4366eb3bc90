import type { Binding } from '../../runner/definition/binding';
import type {
  AnyProp,
  ChoiceProp,
  Declaration,
  GroupProp,
  IconName,
  ListProp,
  Prop,
  Props,
  PropStyle,
} from '../../kits/shared/manifest';
import type { Actions } from '../actions';
import type { Tables } from '../schema/datasource';
import { type RecordOf, type Records, shownRow } from '../values/records';
import { type Text, writeText, writeValue } from '../values/text';
import { type FlagValue, NumberFormula, type NumberValue, Value } from '../values/values';
import {
  type Common,
  describe,
  type Pen,
  type ScreenObject,
  type Size,
  splitCommon,
  type Written,
} from './object';
import { type PictureSource, writePicture } from './pictures';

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
      ? GivenProps<Members> & { readonly styles?: { readonly [M in keyof Members]?: PropStyle } }
      : P extends Prop<infer T extends keyof GivenAs>
        ? GivenAs[T]
        : never;

type GivenProps<Declared> = {
  readonly [P in keyof Declared as Declared[P] extends ListProp ? never : P]?: Given<Declared[P]>;
};

type ItemOf<Declared> = {
  [P in keyof Declared]: Declared[P] extends ListProp<infer Item> ? Item : never;
}[keyof Declared];

/** The compiler lets a function return more than is asked; here a wrong name is an error all the same. */
type Exactly<Declared, Shown> = {
  [P in keyof Shown]: P extends keyof Declared
    ? Declared[P] extends GroupProp<infer Members>
      ? { [M in keyof Shown[P]]: M extends keyof Members | 'styles' ? Shown[P][M] : NoProp<M> }
      : Shown[P]
    : NoProp<P>;
};
interface NoProp<Name> {
  readonly noPropOfTheComponent: Name;
}

type KitObject = ScreenObject<'libraryComponent'>;
type Look<Declared> = GivenProps<Declared> & Omit<Common, 'tap'>;

/** Makes the builder of a kit component. */
export const kit =
  <Declared extends Props>(declaration: Declaration<Declared>, size: Size, place: Common = {}) =>
  (look: Look<Declared>): KitObject => {
    const { common, own } = splitCommon(look);
    return describe({
      type: 'libraryComponent',
      common: { ...place, ...common },
      size: () => size,
      write: pen => writeComponent(declaration, own, pen),
    });
  };

/** Makes the builder of a kit component that shows records: the records, what each shows, and the rest. */
export const listKit =
  <Declared extends Props>(declaration: Declaration<Declared>, size: Size) =>
  <S extends Tables, T extends keyof S, Shown extends GivenProps<ItemOf<Declared>>>(
    records: Records<S, T>,
    show: (row: RecordOf<S, T>) => Shown & Exactly<ItemOf<Declared>, Shown>,
    look: Look<Declared> = {},
  ): KitObject => {
    const { common, own } = splitCommon(look);
    const recordsKey = {};
    return describe({
      recordsKey,
      type: 'libraryComponent',
      common,
      shownWhile: records.shownWhile,
      size: () => size,
      write: pen => {
        const items = pen.bind(records.read, { id: pen.idOf(recordsKey), options: records.query.options });
        const shown = { ...own, ...show(shownRow(records.table, recordsKey)) };
        return writeComponent(declaration, shown, pen, items);
      },
    });
  };

type Values = Readonly<Record<string, unknown>>;

function writeComponent(
  { library, name, props }: Declaration,
  given: Values,
  pen: Pen,
  items?: Binding,
): Written<'libraryComponent'> {
  const actionRefs: string[] = [];
  const list = Object.entries(props).find((entry): entry is [string, ListProp] => 'item' in entry[1]);

  const writeProps = (declared: Props, values: Values, path: string): Values =>
    Object.fromEntries(
      Object.entries(values).map(([prop, value]) => {
        const declaration = declared[prop];
        if (!declaration) throw new Error(`${name} has no prop "${path}${prop}".`);
        return [prop, writeProp(declaration, value, `${path}${prop}`)];
      }),
    );

  const writeProp = (prop: AnyProp, value: unknown, path: string): unknown => {
    if ('members' in prop) return writeGroup(prop, value as Values, path);
    if (prop.type === 'action') {
      actionRefs.push(`attributes.${path}`);
      return pen.act(value as Actions);
    }
    if (prop.type === 'image') return writePicture(value as PictureSource, pen);
    if (prop.type === 'text' && !('options' in prop)) return writeText(value as Text, pen);
    return value instanceof Value || value instanceof NumberFormula ? writeValue(value, pen) : value;
  };

  /** A group that is given is switched on, unless it says otherwise; one that is off does nothing. */
  const writeGroup = ({ members }: GroupProp, { styles, ...values }: Values, path: string): Values => {
    const canBeOff = 'enabled' in members;
    const shown = Object.entries(values).filter(
      ([member]) => values['enabled'] !== false || members[member]?.type !== 'action',
    );
    return {
      ...(canBeOff && { enabled: true }),
      ...writeProps(members, Object.fromEntries(shown), `${path}.`),
      ...(styles !== undefined && { styles }),
    };
  };

  return {
    attributes: {
      libraryName: library,
      componentName: name,
      ...writeProps({ ...props, ...list?.[1].item }, given, ''),
      ...(list && { [list[0]]: items }),
    },
    actionRefs,
  };
}
