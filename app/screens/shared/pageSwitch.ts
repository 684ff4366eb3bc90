import { button, navigate, row, section } from '../../../authoring';

const pages = ['ホーム', 'Parvona'] as const;

/** The strip under the bar that leads between the home pages; the one on show is filled. */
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
