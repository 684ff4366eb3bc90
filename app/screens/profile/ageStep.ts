import { screen } from '../../../authoring';
import { wizardChoice } from './wizardPage';

export default screen('  年代', () =>
  wizardChoice({
    picture: 'profileStep1',
    question: '年代を教えてください',
    field: '年代',
    next: '性別',
    arrow: null,
  }),
);
