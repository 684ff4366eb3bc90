/*
 * Lays out one post from top to bottom: header, caption, picture, counts, a bar of buttons and a
 * wide button. Except for the header and the bar, each part appears only if its text, picture or
 * flag is there. The card holds no state; `post` brings texts, styles and actions, while
 * `background` sets the look of the card and the spacing within it. Buttons of the bar are first
 * turned into slots by `getSlot`, and `SlotButton` then decides whether they switch or just run.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Picture } from '../../../../ui/pictures/Picture';
import { Tappable } from '../../../../ui/tap/Tappable';
import type { ResolvedTextStyle } from '../../../definition/kit';
import { Gap, IconButton, SlotButton } from './IconButton';
import { getSlot, type Post } from './post';

/**
 * The look of the card. `PostCard` fills in defaults for what is undefined, except for `border`
 * and `borderColor`.
 */
export interface PostBackground {
  readonly color?: string;
  /**
   * Without this, the card has no border, even if `borderWidth` is given.
   */
  readonly border?: boolean;
  readonly borderColor?: string;
  readonly borderWidth?: number;
  readonly borderRadius?: number;
  readonly padding?: number;
}

interface Props {
  /**
   * `memo` compares props by identity, so a post must be replaced, not changed in place, for the
   * card to draw again. A new but equal object draws it again too.
   */
  readonly post: Post;
  readonly background: PostBackground;
}

/** One record as a post: who and when, what it says and shows, and what a person can do with it. */
export const PostCard = memo(function PostCard({ post, background }: Props) {
  const { header, content, bottomText, buttons } = post;
  const {
    color = '#ffffff',
    border,
    borderColor,
    borderWidth = 1,
    borderRadius = 8,
    padding = 6,
  } = background;
  // The width is set to 0 when the border is off, so the default of 1 counts only for a card with
  // `border` on.
  const card = { backgroundColor: color, borderColor, borderWidth: border ? borderWidth : 0, borderRadius };
  // Given to each row rather than to the card, so that the picture can run across its whole width.
  // The default padding of 6 makes 4 + 6 = 10 on either side.
  const sides = { paddingHorizontal: 4 + padding };
  return (
    <View style={[styles.card, card, { paddingTop: 4 + padding, paddingBottom: 4 + padding }]}>
      <View style={[styles.header, sides]}>
        {header.profilePicture && <Picture source={header.profilePicture} style={styles.profile} />}
        <View style={styles.names}>
          {(['text1', 'text2', 'text3'] as const).map(line => (
            <Line key={line} text={header[line]} style={header.styles?.[line]} />
          ))}
        </View>
        {header.rightIcon1Enabled && (
          <IconButton
            icon={header.rightIcon1}
            color={header.rightIcon1Color}
            action={header.onPressRightIcon1}
          />
        )}
        {header.rightIcon2Enabled && (
          <IconButton
            icon={header.rightIcon2}
            color={header.rightIcon2Color}
            action={header.onPressRightIcon2}
          />
        )}
      </View>
      {content.topCaption ? (
        <Text style={[content.styles?.topCaption, styles.caption, sides]}>{content.topCaption}</Text>
      ) : null}
      {content.contentImage && (
        <Picture source={content.contentImage} style={[styles.picture, { marginTop: 4 + padding }]} />
      )}
      {bottomText.enabled && (
        <View style={[styles.row, styles.counts, sides]}>
          <Line text={bottomText.leftText} style={bottomText.styles?.leftText} />
          <Line text={bottomText.rightText} style={bottomText.styles?.rightText} />
        </View>
      )}
      <View style={[styles.row, sides]}>
        <SlotButton
          slot={getSlot(buttons, 'leftIcon1')}
          label={buttons.leftIcon1Label}
          labelStyle={buttons.styles?.leftIcon1Label}
        />
        {buttons.enableLeftIcon2 && (
          <SlotButton
            slot={getSlot(buttons, 'leftIcon2')}
            label={buttons.leftIcon2Label}
            labelStyle={buttons.styles?.leftIcon2Label}
          />
        )}
        <Gap />
        {buttons.enableRightIcon && <SlotButton slot={getSlot(buttons, 'rightIcon')} />}
      </View>
      {buttons.enableBottomButton && (
        <Tappable
          action={buttons.onPressBottomButton}
          spinner={null}
          style={styles.bottomButton}
          contentStyle={[styles.bottomFace, { backgroundColor: buttons.bottomButtonColor }]}
        >
          <Line text={buttons.bottomButtonText} style={buttons.styles?.bottomButtonText} />
        </Tappable>
      )}
    </View>
  );
});

/** An empty text leaves no empty line. */
const Line = ({
  text,
  style,
}: {
  /**
   * Undefined and an empty string both render nothing, so the gap between the lines of the header
   * isn't spent on them either.
   */
  readonly text: string | undefined;
  readonly style: ResolvedTextStyle | undefined;
}) =>
  text ? (
    <Text style={style} numberOfLines={1}>
      {text}
    </Text>
  ) : null;

/**
 * Some sizes belong together: the profile picture is a circle because 25 is half of 50, and the
 * bottom button has fully round ends at its least height of 44 because of the radius 22. The
 * content picture gets its height from its width, so a card 400 wide shows it 300 high. `names`
 * takes the free width and thereby pushes the header's icons to the right. `caption` comes after
 * the post's own style, so its line height and top padding win.
 */
const styles = StyleSheet.create({
  card: { width: '100%', overflow: 'hidden' },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  profile: { width: 50, height: 50, borderRadius: 25 },
  names: { flex: 1, gap: 2 },
  caption: { paddingTop: 9, lineHeight: 20 },
  picture: { width: '100%', aspectRatio: 4 / 3 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  counts: { justifyContent: 'space-between', paddingTop: 12 },
  bottomButton: { width: '60%', alignSelf: 'center', marginTop: 8, marginBottom: 4 },
  bottomFace: { minHeight: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center', padding: 5 },
});
