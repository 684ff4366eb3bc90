import { type Actions, back, type Content, icon, label, section, type Text } from '../../../authoring';
import { me } from '../../schema';

/** The settings of a screen that shows over another one. */
export const popUp = { background: 'rgba(255, 255, 255, 0)', centred: true };

/** The same for one that only administrators may open. */
export const administratorPopUp = { ...popUp, access: me.管理者 };

/** The white card of a pop-up. */
export const card = (content: Content) =>
  section(content, { backgroundColor: '@primary', shadow: true, borderRadius: 8, gap: 16, padding: 20 });

interface CloseIcon {
  readonly close?: Actions;
  /** The space around the content. */
  readonly padding?: number;
  /** The corner in which the cross stands. */
  readonly at?: 'left' | 'right';
}

/** The same with a cross that closes it. */
export const closableCard = (
  content: Content,
  { close = back, padding = 20, at = 'right' }: CloseIcon = {},
) =>
  section(
    [
      icon({
        iconName: 'close',
        iconSize: 28,
        iconColor: '@text',
        accessibleName: '閉じる',
        onPress: close,
        align: at,
        above: 4,
        side: 4,
      }),
      section(content, { above: 0, side: 0, gap: 16, padding }),
    ],
    { backgroundColor: '@primary', shadow: true, borderRadius: 8, gap: 0, padding: 0 },
  );

interface MessageOptions {
  /** What a tap on the words does; null: nothing. */
  readonly tap?: Actions | null;
}

/** A card with a message and a button. A tap on the message closes it. */
export const messageCard = (message: Text, answer: Content, { tap = back }: MessageOptions = {}) =>
  card([label(message, { fontSize: 16, color: 'rgba(0, 0, 0, 1)', ...(tap && { tap }) }), answer]);
