import { StyleSheet, Text, View } from 'react-native';
import { Picture } from '../../../ui/pictures/Picture';
import { hitSlopFor, Tappable } from '../../../ui/tap/Tappable';
import { cardLook } from '../cardLook';
import { IconButton } from '../IconButton';
import { withLineHeight } from '../withLineHeight';
import { shapeRatio } from '../shapeRatio';
import type { CardListProps, CardProps } from './manifest';

interface Props {
  readonly card: CardProps;
  readonly look: NonNullable<CardListProps['cardStyles']>;
  /** Its pictures are asked for in this width. */
  readonly width: number;
}

export function Card({ card, look, width }: Props) {
  const { media, title, subtitle, body, icon1, icon2, button1, button2 } = card;
  const height = Math.min(Math.round(width / shapeRatio(media?.shape)), HIGHEST);
  const buttons = [button1, button2].filter(button => button?.enabled);
  const icons = [icon1, icon2].filter(icon => icon?.enabled);
  const lines = [title, subtitle, body].filter(line => line?.enabled && line?.text);
  return (
    <View style={[cardLook(look), styles.card]}>
      {media?.enabled && (
        <Picture
          source={media.image}
          delivery={{ w: width, h: height, fit: 'crop' }}
          style={[styles.picture, { aspectRatio: width / height }]}
        />
      )}
      <View style={styles.content}>
        {lines.map((line, index) => (
          <Text key={index} style={withLineHeight(line?.styles?.text)}>
            {line?.text}
          </Text>
        ))}
        {buttons.length + icons.length > 0 && (
          <View style={styles.actions}>
            {buttons.map((button, index) => (
              <CardButton key={index} button={button} />
            ))}
            {icons.map((icon, index) => (
              <IconButton key={index} {...icon} />
            ))}
          </View>
        )}
      </View>
    </View>
  );
}

function CardButton({ button = {} }: { readonly button: CardProps['button1'] }) {
  const text = button.styles?.text;
  return (
    <Tappable
      action={button.onPress}
      style={[styles.button, cardLook({ ...button, background: button.background ?? false })]}
      hitSlop={hitSlopFor(40)}
      spinner={{ place: 'instead', color: text?.color ?? '#222222' }}
    >
      <Text style={[text, styles.buttonText]}>{button.text}</Text>
    </Tappable>
  );
}

/** Of a picture, so that a phone also shows the words under it. */
const HIGHEST = 440;

const styles = StyleSheet.create({
  card: { overflow: 'hidden' },
  picture: { width: '100%', height: 'auto' },
  content: { padding: 16, gap: 4 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, paddingTop: 8 },
  button: {
    minHeight: 40,
    maxWidth: '100%',
    flexGrow: 1,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  buttonText: { textAlign: 'center' },
});
