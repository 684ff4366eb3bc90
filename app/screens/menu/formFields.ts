import { optional, required } from '../shared/fields';

const 表示順 = required('表示順');
const item = { 写真: required('写真'), 料理名: required('料理名'), 価格: required('価格') };

/** What administrators fill in. */
export const categoryFields = { カテゴリ名: required('カテゴリ名'), 表示順 };
export const itemFields = { ...item, モバイルオーダー: optional('モバイルオーダー'), 表示順 };
export const recommendedFields = { ...item, 表示順 };
