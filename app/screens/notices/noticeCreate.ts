import {
  type Action,
  all,
  clear,
  created,
  createForm,
  navigate,
  screen,
  section,
  select,
  when,
} from '../../../authoring';
import { お知らせ, プッシュ通知の種類 } from '../../schema';
import { titleBar } from '../shared/bars';
import { administratorPage } from '../shared/pages';
import { tellEverybody } from '../shared/tellEverybody';
import { freePush } from './freePush';
import { noticeFields } from './noticeFields';
import { noticeTabs } from './noticeTabs';
import { withLabel } from './withLabel';

const noticeForm = (startAfresh: Action) =>
  createForm(お知らせ, {
    above: 24,
    fields: noticeFields,
    submit: 'お知らせ作成',
    next: [
      tellEverybody('お知らせ', created(お知らせ).タイトル, 'お知らせ'),
      startAfresh,
      navigate('お知らせ'),
    ],
  });

export default screen('Notice Create', administratorPage, () => {
  const kind = select(
    all(プッシュ通知の種類).sortedBy(({ created_at }) => created_at),
    { shows: '種類', accessibleName: 'プッシュ通知のタイプ', isDraft: true },
  );
  const startAfresh = clear(kind);

  return [
    titleBar('お知らせ作成/編集', { arrow: navigate('マイページ') }),
    section(noticeTabs('作成'), { pinned: 'top', backgroundColor: '@background' }),
    withLabel(kind),
    when(kind.chosen.種類.is('プッシュ通知＋お知らせ作成'), noticeForm(startAfresh)),
    when(kind.chosen.種類.is('プッシュ通知のみ'), freePush(startAfresh)),
  ];
});
