import { routeRecord, screen } from '../../../authoring';
import { メニューカテゴリ } from '../../schema';
import { administratorPopUp } from '../shared/popUp';
import { deleteQuestion } from './deleteQuestion';

export default screen('メニューカテゴリ削除', administratorPopUp, () =>
  deleteQuestion(routeRecord(メニューカテゴリ)),
);
