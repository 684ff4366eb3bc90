import { button, line, navigate, row, together } from '../../../authoring';

const pages = ['新規登録', 'ログイン'] as const;

/** Switches between signing up and logging in. The tab on show is dark. */
export const entryTabs = (shown: (typeof pages)[number]) =>
  row(
    pages.map(page => {
      const isShown = page === shown;
      return together(
        [
          button(page, isShown ? null : navigate(page), {
            type: 'text',
            primaryColor: isShown ? '#212121' : '#757575',
          }),
          line({ backgroundColor: isShown ? '#212121' : '#e0e0e0' }),
        ],
        { gap: 0 },
      );
    }),
    { gap: 0 },
  );
