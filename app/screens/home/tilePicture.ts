import { type Actions, image, type RecordOf } from '../../../authoring';
import type { Salon } from '../../schema';

export type Tile = RecordOf<Salon, 'ホーム画面'>;

/** What a tile is for stands in its picture, so screen readers need the name. */
export const tilePicture = (tile: Tile, accessibleName: string, tap: Actions, height = 144) =>
  image(tile.画像, { height, borderRadius: 8, accessibleName, tap });
