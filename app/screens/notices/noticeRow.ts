import type { RecordOf } from '../../../authoring';
import type { Salon } from '../../schema';

/** A notice in a list: its picture, its title, and the beginning of its text. */
export const noticeRow = ({ タイトル, 詳細, 画像 }: RecordOf<Salon, 'お知らせ'>, linesOfText: 1 | 2) => ({
  firstLine: { text: タイトル },
  secondLine: { text: 詳細, subtitleLineNum: linesOfText },
  leftSection: { type: 'image', image: 画像 } as const,
});
