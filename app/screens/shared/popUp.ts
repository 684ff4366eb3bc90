import {
  type Actions,
  back,
  type Content,
  icon,
  label,
  section,
  type Text,
  withButtonLooks,
} from '../../../authoring';
import { me } from '../../schema';

/** The settings of a screen that shows over another one. */
export const popUp = { background: 'rgba(255, 255, 255, 0)', centred: true };

/** The same for one that only administrators may open. */
export const administratorPopUp = { ...popUp, access: me.管理者 };

interface CardLook {
  /** Without it, the card and the buttons one under the other are square. */
  readonly rounded?: boolean;
  readonly gap?: number;
  readonly padding?: number;
}

/** The white card of a pop-up. */
export function card(content: Content, { rounded = false, gap = 16, padding = 20 }: CardLook = {}) {
  const buttons = {
    stacked: { borderRadius: rounded ? 4 : 0 },
    // Their words fit side by side on a narrow phone.
    inRow: { borderRadius: 18, sizing: 'small' },
  } as const;
  return section(withButtonLooks(content, buttons), {
    backgroundColor: '@primary',
    shadow: { enabled: true, x: 0, y: 2, size: 4, color: 'rgba(0, 0, 0, 0.2)' },
    borderRadius: rounded ? 10 : 0,
    gap,
    padding,
  });
}

interface ClosableLook extends Omit<CardLook, 'gap'> {
  readonly close?: Actions;
  /** The corner in which the cross stands. */
  readonly at?: 'left' | 'right';
  readonly iconSize?: number;
}

/** The same with a cross that closes it. */
export const closableCard = (
  content: Content,
  { close = back, at = 'right', iconSize = 28, padding = 20, ...look }: ClosableLook = {},
) =>
  card(
    [
      icon({
        iconName: 'close',
        iconSize,
        iconColor: '@text',
        accessibleName: '閉じる',
        onPress: close,
        align: at,
        above: 4,
        side: 4,
      }),
      section(content, { above: 0, side: 0, gap: 16, padding }),
    ],
    { ...look, gap: 0, padding: 0 },
  );

interface MessageOptions extends Pick<CardLook, 'rounded'> {
  /** What a tap on the words does; null: nothing. */
  readonly tap?: Actions | null;
}

/** A card with a message and a button. A tap on the message closes it. */
export const messageCard = (message: Text, answer: Content, { tap = back, ...look }: MessageOptions = {}) =>
  card([label(message, { fontSize: 16, color: 'rgba(0, 0, 0, 1)', ...(tap && { tap }) }), answer], look);
