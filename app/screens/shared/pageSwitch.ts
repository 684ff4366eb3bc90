import { type Actions, button, navigate, row, section } from '../../../authoring';
import { onlineStoreName } from '../../settings';

const homePages = ['ホーム', 'Parvona'] as const;

type Page = (typeof homePages)[number] | 'パスポート';

interface Options {
  readonly pages?: readonly Page[];
  readonly others?: 'outlined' | 'text';
  readonly open?: (page: Page) => Actions;
}

/** The buttons under the bar that switch between pages. The one for the page on show is filled. */
export const pageSwitch = (
  shown: Page,
  { pages = homePages, others = 'outlined', open = page => navigate(page) }: Options = {},
) =>
  section(
    row(
      pages.map(page =>
        button(page === 'Parvona' ? onlineStoreName : page, open(page), {
          type: page === shown ? 'contained' : others,
          sizing: 'small',
          shadow: false,
        }),
      ),
      { side: 16 },
    ),
    { pinned: 'top', backgroundColor: '@background', padding: 8 },
  );
