import { type Actions, back, button, type Content, label, logOut, navigate } from '../../../authoring';
import { textLink } from '../shared/textLink';

interface Options {
  readonly title: string;
  readonly warning?: Content;
  readonly answer: string;
  /** Done before the person is signed out. */
  readonly first?: Actions;
}

/** Asks once more before a person is signed out. */
export const leavingPage = ({ title, warning = [], answer, first = [] }: Options): Content => [
  label(title, { headingLevel: 1, fontSize: 18, fontWeight: 600, textAlignment: 'center' }),
  warning,
  button(answer, [first, logOut, navigate('ホーム')], { above: 32 }),
  textLink('キャンセル', back, { fontSize: 16, fontWeight: 500, color: '#757575' }),
];
