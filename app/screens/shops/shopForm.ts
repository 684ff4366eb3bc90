import { back, editForm, routeRecord, screen } from '../../../authoring';
import { 店舗情報 } from '../../schema';
import { titleBar } from '../shared/bars';
import { administratorPage } from '../shared/pages';

const shop = routeRecord(店舗情報);

const required = <Label extends string>(label: Label) => ({ label, required: true });

export default screen('  店舗情報設定確認', administratorPage, () => [
  titleBar(shop.店舗名),
  editForm(shop, {
    fields: {
      店舗名: required('店舗名'),
      住所: required('住所'),
      電話番号: required('電話番号'),
      営業時間: { ...required('営業時間'), multiline: true },
      定休日: required('定休日'),
      座席数: required('座席数'),
      駐車場: required('駐車場'),
    },
    submit: 'UPDATE 店舗情報',
    next: back,
  }),
]);
