import { screen } from '../../../authoring';
import { wizardChoice } from './wizardPage';

export default screen('性別', () =>
  wizardChoice({
    picture: 'profileStep2',
    question: '性別を教えてください',
    field: '性別',
    next: '職業',
  }),
);
