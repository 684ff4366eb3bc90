import { all } from '../../../authoring';
import { 年代, 性別, 職業 } from '../../schema';
import { realShops } from './shops';

const must = { required: true, placeholder: '選択してください' };

/** What a member tells about themselves, in the order in which the choices were entered. */
export const profileFields = {
  年代: { ...must, label: '年代', choices: all(年代).sortedBy(age => age.created_at), shows: '年代' },
  性別: { ...must, label: '性別', choices: all(性別).sortedBy(gender => gender.created_at), shows: '性別' },
  職業: { ...must, label: '職業', choices: all(職業).sortedBy(job => job.created_at), shows: '職業' },
  利用店舗: {
    ...must,
    label: '利用店舗',
    choices: realShops.sortedBy(shop => shop.created_at),
    shows: '店舗名',
  },
} as const;
