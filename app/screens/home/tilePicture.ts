import { type Actions, image, type RecordOf } from '../../../authoring';
import type { Salon } from '../../schema';

export type Tile = RecordOf<Salon, 'ホーム画面'>;

/** A tile says in its picture what it is; the name says it to those who can't see it. */
export const tilePicture = (tile: Tile, accessibleName: string, tap: Actions, height = 144) =>
  image(tile.画像, { height, borderRadius: 8, accessibleName, tap });
