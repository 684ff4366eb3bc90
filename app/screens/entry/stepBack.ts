import { back, label } from '../../../authoring';

/** Leads to the page before. */
export const stepBack = label('←　戻る', {
  fontSize: 12,
  textAlignment: 'center',
  color: '#757575',
  tap: back,
});
