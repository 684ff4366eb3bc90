import { button, navigate, row, type ScreenName } from '../../../authoring';

/** A button for each page, by its words. The one for the page on show is filled; the others lead on. */
export const switchRow = <Words extends string>(
  pages: Readonly<Record<Words, ScreenName>>,
  shown: NoInfer<Words>,
) =>
  row(
    Object.entries<ScreenName>(pages).map(([words, page]) =>
      button(words, words === shown ? null : navigate(page), {
        type: words === shown ? 'contained' : 'outlined',
        primaryColor: '@text',
      }),
    ),
  );
