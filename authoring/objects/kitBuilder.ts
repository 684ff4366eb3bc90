import type { Declaration, Props } from '../../kits/shared/manifest';
import type { Tables } from '../schema/datasource';
import { type RecordOf, type Records, shownRow } from '../values/records';
import type { Exactly, GivenProps, ItemOf } from './kitProps';
import { type Common, describe, type ScreenObject, type Size, splitCommon } from './object';
import { writeComponent } from './writeComponent';

type KitObject = ScreenObject<'libraryComponent'>;
type Look<Declared> = GivenProps<Declared> & Omit<Common, 'tap'>;
/** What the component takes where a screen gives it no height. */
type NaturalSize = (width: number) => Size;

/** Makes the builder of a kit component. */
export const kit =
  <Declared extends Props>(declaration: Declaration<Declared>, size: NaturalSize, place: Common = {}) =>
  (look: Look<Declared>): KitObject => {
    const { common, own } = splitCommon(look);
    return describe({
      type: 'libraryComponent',
      common: { ...place, ...common },
      size,
      write: writer => writeComponent(declaration, own, writer),
    });
  };

/** Makes the builder of a kit component that lists records: the records, what each shows, and the rest. */
export const listKit =
  <Declared extends Props>(declaration: Declaration<Declared>, size: NaturalSize, place: Common = {}) =>
  <S extends Tables, T extends keyof S, Shown extends GivenProps<ItemOf<Declared>>>(
    records: Records<S, T>,
    show: (row: RecordOf<S, T>) => Shown & Exactly<ItemOf<Declared>, Shown>,
    look?: Look<Declared>,
  ): KitObject => {
    const { common, own } = splitCommon(look ?? {});
    const recordsKey = {};
    return describe({
      recordsKey,
      type: 'libraryComponent',
      common: { ...place, ...common },
      shownWhile: records.shownWhile,
      size,
      write: writer => {
        const binding = writer.bind(records.read, {
          id: writer.idOf(recordsKey),
          options: records.query.options,
        });
        const shown = show(shownRow(records.table, recordsKey));
        return writeComponent(declaration, { ...own, ...shown }, writer, binding);
      },
    });
  };
