/*
 * Draws the list of choices beside a field and keeps it there. `Suggestions` first renders an
 * empty layer, because `useRoomBeside` needs a mounted layer to measure against; the list itself
 * appears once a room is known. From then on the hook measures field and layer on each animation
 * frame, and a changed result renders the list at its new place. The parent owns the choices, the
 * marked index and the loading state, while each choice brings its own `choose` callback.
 */
import equal from 'fast-deep-equal';
import { useEffect, useRef, useState, type RefObject } from 'react';
import { Dimensions, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../../../ui/icons/Icon';
import type { IconName } from '../../../../ui/icons/iconProps';
import { textStyles } from '../../../branding/styles';
import * as browserProps from './browserProps';

export interface Choice {
  readonly icon: IconName;
  readonly text: string;
  readonly more?: string | undefined;
  /**
   * Runs when the row is pressed, which the list prevents while `isLoading` is true.
   */
  readonly choose: () => void;
}

interface Props {
  /** The field beside which the list stands. */
  readonly field: RefObject<View | null>;
  readonly id: string;
  readonly choices: readonly Choice[];
  /** The one that the keyboard has come to. */
  readonly marked: number;
  /**
   * The rows stay visible meanwhile, but can't be pressed.
   */
  readonly isLoading: boolean;
  /** Why there is nothing to choose. */
  readonly notice: string | undefined;
  readonly colors: { readonly text: string; readonly background: string; readonly notice: string };
}

/**
 * The list uses this for the id of each row, so whoever has to point at the marked row must build
 * the id here too: list `places` and index 2 give `places-2`.
 */
export const getChoiceId = (listId: string, index: number) => `${listId}-${index}`;

/** The places to choose from. The list follows its field, whatever moves that. */
export function Suggestions({ field, id, choices, marked, isLoading, notice, colors }: Props) {
  const layer = useRef<View>(null);
  // A notice counts as one more row, so that the choice between above and below allows for it.
  const room = useRoomBeside(field, layer, choices.length + (notice === undefined ? 0 : 1));
  const text = [textStyles({ color: colors.text, fontSize: 15 }), styles.text];
  return (
    <View ref={layer} style={styles.layer}>
      {room && (
        <View {...browserProps.keepFocus} style={[styles.list, { backgroundColor: colors.background }, room]}>
          <ScrollView
            id={id}
            {...browserProps.choices}
            keyboardShouldPersistTaps="always"
            style={styles.room}
          >
            {choices.map((choice, index) => (
              <Pressable
                key={index}
                id={getChoiceId(id, index)}
                role="option"
                aria-selected={index === marked}
                disabled={isLoading}
                onPress={choice.choose}
                tabIndex={-1}
                style={({ pressed }) => [styles.row, (pressed || index === marked) && styles.marked]}
              >
                <Icon name={choice.icon} size={20} color="#757575" />
                <Text style={text} numberOfLines={1}>
                  {choice.text}
                  {choice.more ? <Text style={styles.more}>{` ${choice.more}`}</Text> : null}
                </Text>
              </Pressable>
            ))}
            {notice !== undefined && (
              <Text role="alert" style={[text, styles.notice, { color: colors.notice }]}>
                {notice}
              </Text>
            )}
          </ScrollView>
          <Text style={styles.source}>Powered by Google</Text>
        </View>
      )}
    </View>
  );
}

type Room = Readonly<{ left: number; width: number; maxHeight: number; top?: number; bottom?: number }>;

const GAP = 4;
const MOST_HEIGHT = 320;
/**
 * Also the minimum height of a row in the styles, so the estimate in `useRoomBeside` holds only
 * while both use this constant.
 */
const ROW_HEIGHT = 48;
const SOURCE_HEIGHT = 32;

/**
 * Right below the field, as seen from the layer, or above it if so many rows find more room there. Null until it is
 * known.
 */
function useRoomBeside(
  field: RefObject<View | null>,
  layer: RefObject<View | null>,
  rows: number,
): Room | null {
  const [room, setRoom] = useState<Room | null>(null);
  useEffect(() => {
    // The height the list would like to have, not the one it gets: 3 rows want 3 * 48 + 32 = 176,
    // and from 6 rows on it stays at 320.
    const height = Math.min(MOST_HEIGHT, rows * ROW_HEIGHT + SOURCE_HEIGHT);
    let frame = 0;
    const follow = () => {
      // Both views are measured in window coordinates; the difference between them gives a
      // position inside the layer, wherever the layer itself stands.
      field.current?.measureInWindow((x, y, width, fieldHeight) => {
        layer.current?.measureInWindow((layerX, layerY, _, layerHeight) => {
          // `end` is where a list above the field has to stop, and thus also the room above it, as
          // the window begins at 0. `start` is where a list below begins.
          const [end, start] = [y - GAP, y + fieldHeight + GAP];
          const roomBelow = Dimensions.get('window').height - start;
          // It goes above only if the rows don't fit below and there is more room above. In a
          // window 800 high, a field at y 700 with height 48 gives end 696, start 752 and 48
          // below; 3 rows want 176, so the list goes above.
          const isAbove = roomBelow < height && end > roomBelow;
          // A list above is held by its bottom edge, so it stays next to the field when it is
          // shorter than `maxHeight`. With a layer from 0 to 800 and end 696, bottom is 104.
          const next = {
            left: x - layerX,
            width,
            maxHeight: Math.min(MOST_HEIGHT, isAbove ? end : roomBelow),
            ...(isAbove ? { bottom: layerY + layerHeight - end } : { top: start - layerY }),
          };
          // `next` is a new object on each frame. Keeping the old one when the numbers are equal
          // spares a render per frame.
          setRoom(before => (equal(before, next) ? before : next));
        });
      });
      // Measures again on the next frame, since no event tells of every scroll or layout change
      // that moves the field.
      frame = requestAnimationFrame(follow);
    };
    follow();
    // `frame` holds the latest request by then, so the loop ends on unmount or before it restarts
    // with another number of rows.
    return () => cancelAnimationFrame(frame);
  }, [field, layer, rows]);
  return room;
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
  list: {
    position: 'absolute',
    borderRadius: 4,
    overflow: 'hidden',
    boxShadow: '0px 2px 10px rgba(0, 0, 0, 0.24)',
  },
  room: { flexShrink: 1 },
  row: { minHeight: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12 },
  marked: { backgroundColor: 'rgba(0, 0, 0, 0.08)' },
  text: { flexShrink: 1 },
  more: { color: '#757575' },
  notice: { paddingHorizontal: 12, paddingVertical: 16 },
  source: { ...textStyles({ fontSize: 11, color: '#757575', textAlignment: 'right' }), padding: 8 },
});
