import type { BoxStyle } from '../../runner/definition/style';
import { flatten } from '../nested';
import { type Common, type Content, describe, type Inside, type ScreenObject, splitCommon } from './object';

interface Spacing {
  readonly gap?: number;
  readonly padding?: number;
}

const group = (inside: Inside, common: Common = {}): ScreenObject<'group'> =>
  describe({ type: 'group', common, inside, write: () => ({ attributes: {} }) });

/** Objects that belong together: they are shown, hidden and tapped as one. */
export function together(content: Content, { gap = 8, padding = 0, ...common }: Spacing & Common = {}) {
  return group({ content, flow: 'down', gap, padding }, common);
}

/** Objects side by side. Those without a width share the space that is left. */
export function row(content: Content, { gap = 8, padding = 0, ...common }: Spacing & Common = {}) {
  return group({ content, flow: 'across', gap, padding }, common);
}

/** The first object, with the others lying over its middle. It decides where they all stand. */
export function layers(content: Content, common: Common = {}) {
  const { above, side, pinned } = flatten(content)[0]!.common;
  return group({ content, flow: 'over', gap: 0, padding: 0 }, { above, side, pinned, ...common });
}

/** A box with a look of its own around its content. */
export function section(content: Content, look: BoxStyle & Spacing & Common = {}): ScreenObject<'section'> {
  const { common, own } = splitCommon(look);
  const { gap = 8, padding = 16, ...style } = own;
  return describe({
    type: 'section',
    common,
    inside: { content, flow: 'down', gap, padding },
    write: () => ({ attributes: style }),
  });
}

export function line(look: BoxStyle & Common = {}): ScreenObject<'line'> {
  const { common, own } = splitCommon(look);
  return describe({
    type: 'line',
    common,
    size: () => ({ height: 1 }),
    write: () => ({ attributes: { backgroundColor: '#e0e0e0', ...own } }),
  });
}
