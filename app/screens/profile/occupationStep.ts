import { screen } from '../../../authoring';
import { wizardChoice } from './wizardPage';

export default screen(' 職業', () =>
  wizardChoice({
    picture: 'profileStep3',
    question: 'お仕事の業種について\n教えてください',
    field: '職業',
    next: '店舗',
  }),
);
