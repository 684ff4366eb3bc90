import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { TileProps } from './manifest';

interface Props {
  readonly title: TileProps['title'];
  readonly icon: TileProps['iconButton'];
  readonly rounding: number;
  readonly font: string;
}

/** The words on a picture. */
export function TextBar({ title = {}, icon, rounding, font }: Props) {
  const { text, subtitle, subtitlePosition, textColor = '#FFFFFF', textPosition = 'bottom' } = title;
  if (!title.enabled || !(text || subtitle)) return null;

  const isBesideIcon = icon?.enabled && icon.icon && (icon.position ?? 'top') === textPosition;
  const secondLine = Boolean(subtitle) && (
    <Text
      numberOfLines={1}
      style={[
        styles.subtitle,
        { color: textColor },
        title.styles ? title.styles.subtitle : { fontFamily: font },
      ]}
    >
      {subtitle}
    </Text>
  );
  return (
    <View
      style={[
        styles.bar,
        placeOf(textPosition, rounding),
        backgroundOf(title),
        isBesideIcon && styles.besideIcon,
      ]}
    >
      <View style={styles.lines}>
        {subtitlePosition === 'above' && secondLine}
        <Text
          numberOfLines={1}
          style={[styles.text, { color: textColor }, title.styles ? title.styles.text : { fontFamily: font }]}
        >
          {text}
        </Text>
        {subtitlePosition === 'below' && secondLine}
      </View>
    </View>
  );
}

const placeOf = (position: 'top' | 'bottom', rounding: number): ViewStyle =>
  position === 'top'
    ? { top: 0, borderTopLeftRadius: rounding, borderTopRightRadius: rounding }
    : { bottom: 0, borderBottomLeftRadius: rounding, borderBottomRightRadius: rounding };

const backgroundOf = ({ backgroundEffect, backgroundColor }: NonNullable<TileProps['title']>): ViewStyle =>
  backgroundEffect === 'gradient' ? {} : { backgroundColor: backgroundColor ?? 'rgba(0, 0, 0, 0.6)' };

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    paddingRight: 12,
  },
  besideIcon: { height: 48, paddingRight: 48 },
  lines: { flexShrink: 1, justifyContent: 'center', paddingVertical: 10 },
  text: { fontSize: 12, fontWeight: '600' },
  subtitle: { fontSize: 10 },
});
