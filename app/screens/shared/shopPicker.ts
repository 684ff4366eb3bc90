import { type RecordReference, select } from '../../../authoring';
import { me, type Salon } from '../../schema';
import { realShops } from './shops';

interface Options {
  readonly choices?: typeof realShops;
  /** Null: nothing is chosen at first. */
  readonly preset?: RecordReference<Salon, '店舗情報'> | null;
  readonly placeholder?: string;
  readonly borderRadius?: number;
}

/** Lets people choose a shop. At first it is the member's own. */
export const shopPicker = ({ choices = realShops, preset = me.利用店舗, ...look }: Options = {}) =>
  select(choices, {
    shows: '店舗名',
    accessibleName: '店舗',
    ...(preset && { preset }),
    ...look,
  });
