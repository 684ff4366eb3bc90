import {
  type Content,
  editForm,
  image,
  label,
  navigate,
  type PictureName,
  type ScreenName,
  together,
} from '../../../authoring';
import { me } from '../../schema';
import { type BarIcons, titleBar } from '../shared/bars';
import { profileFields } from '../shared/profileFields';
import { textLink } from '../shared/textLink';

interface Page extends Pick<BarIcons, 'arrow'> {
  /** Says how far the member has come. */
  readonly picture: PictureName;
  readonly question: string;
  readonly answer: Content;
}

/** A page on which new members tell one thing about themselves. */
export const wizardPage = ({ picture, question, answer, ...barIcons }: Page): Content => [
  titleBar('プロフィールを入力', { ...barIcons, titleWeight: '500' }),
  image(picture, { above: 24, width: 212, height: 44 }),
  label(question, { headingLevel: 2, above: 24, fontSize: 22, fontWeight: 500, textAlignment: 'center' }),
  label('入力して頂くと、初回特別クーポンが貰えます！', { above: 8, textAlignment: 'center' }),
  together(answer, { above: 24, gap: 24 }),
];

interface Choice extends Omit<Page, 'answer'> {
  readonly field: '年代' | '性別' | '職業';
  readonly next: ScreenName;
}

/** A page with a choice that can be skipped. */
export const wizardChoice = ({ field, next, ...page }: Choice): Content =>
  wizardPage({
    ...page,
    answer: [
      editForm(me, {
        fields: { [field]: { ...profileFields[field], label: '', accessibleName: field } },
        submit: '次へ',
        submitLook: { borderRadius: 0 },
        next: navigate(next),
      }),
      textLink('スキップ', navigate(next), { fontWeight: 500, color: '#757575' }),
    ],
  });
