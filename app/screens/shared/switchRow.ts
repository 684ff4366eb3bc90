import { button, navigate, row, type ScreenName } from '../../../authoring';

interface Options {
  /** A tap on the filled button opens its page anew. */
  readonly reopens?: boolean;
}

/** A button for each page, by its words. The one for the page on show is filled; the others lead on. */
export const switchRow = <Words extends string>(
  pages: Readonly<Record<Words, ScreenName>>,
  shown: NoInfer<Words>,
  { reopens = false }: Options = {},
) =>
  row(
    Object.entries<ScreenName>(pages).map(([words, page]) =>
      button(words, words === shown && !reopens ? null : navigate(page), {
        type: words === shown ? 'contained' : 'outlined',
        primaryColor: '@text',
        shadow: false,
      }),
    ),
  );
