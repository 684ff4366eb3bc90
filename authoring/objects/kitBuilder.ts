import type { Declaration, ListProp, Props } from '../../kits/shared/manifest';
import type { Tables } from '../schema/datasource';
import type { RecordOf, Records } from '../values/records';
import { each } from './each';
import { type Exactly, type GivenProps, Rows } from './kitProps';
import { type Common, describe, type ScreenObject, type Size, splitCommon } from './object';
import { writeComponent } from './writeComponent';

type KitObject = ScreenObject<'libraryComponent'>;
/** What it is called is a prop like others, of the components that have it. */
type Look<Declared> = GivenProps<Declared> & Omit<Common, 'tap' | 'accessibleName'>;
/** What the component takes where a screen gives it no height. */
type NaturalSize = (width: number) => Size;

/** Makes the builder of a kit component. */
export const kit =
  <Declared extends Props>(declaration: Declaration<Declared>, size: NaturalSize, place: Common = {}) =>
  (look: Look<Declared>): KitObject => {
    const { accessibleName, ...given } = look as Look<Declared> & { accessibleName?: unknown };
    const { common, own: props } = splitCommon(given);
    const own = { ...props, ...(accessibleName !== undefined && { accessibleName }) };
    return describe({
      type: 'libraryComponent',
      common: { ...place, ...common },
      shownWhile: Object.values(own).flatMap(given => (given instanceof Rows ? given.shownWhile : [])),
      size,
      write: writer => writeComponent(declaration, own, writer),
    });
  };

type ListsOf<Declared> = {
  [P in keyof Declared as Declared[P] extends ListProp ? P : never]: Declared[P];
};
/** The props that each record of the component's list has of its own. */
type ItemOf<Declared> =
  ListsOf<Declared>[keyof ListsOf<Declared>] extends ListProp<infer Item> ? Item : never;

/** Makes the builder of a kit component that lists records: the records, what each shows, and the rest. */
export const listKit = <Declared extends Props>(
  declaration: Declaration<Declared>,
  size: NaturalSize,
  place?: Common,
) => {
  const build = kit(declaration, size, place);
  const list = Object.entries(declaration.props).find(([, { type }]) => type === 'list')![0];
  return <S extends Tables, T extends keyof S, Shown extends GivenProps<ItemOf<Declared>>>(
    records: Records<S, T>,
    show: (row: RecordOf<S, T>) => Shown & Exactly<ItemOf<Declared>, Shown>,
    look?: Omit<Look<Declared>, keyof ListsOf<Declared>>,
  ): KitObject =>
    build({
      ...look,
      [list]: each<S, T, ItemOf<Declared>, Shown>(records, show),
    } as unknown as Look<Declared>);
};
