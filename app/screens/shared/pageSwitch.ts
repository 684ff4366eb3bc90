import { button, navigate, row, section } from '../../../authoring';

const pages = ['ホーム', 'Parvona'] as const;

/** The buttons under the bar that switch between the home pages. The one for the page on show is filled. */
export const pageSwitch = (shown: (typeof pages)[number], others: 'outlined' | 'text' = 'outlined') =>
  section(
    row(
      pages.map(page =>
        button(page, navigate(page), { type: page === shown ? 'contained' : others, shadow: false }),
      ),
      { side: 16 },
    ),
    { pinned: 'top', backgroundColor: '@background', padding: 8 },
  );
