import { routeRecord, screen } from '../../../authoring';
import { メニュー } from '../../schema';
import { administratorPopUp } from '../shared/popUp';
import { deleteQuestion } from './deleteQuestion';

export default screen('メニュー削除', administratorPopUp, () => deleteQuestion(routeRecord(メニュー)));
