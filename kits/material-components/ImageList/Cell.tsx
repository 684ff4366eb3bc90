import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '../../../ui/pictures/Picture';
import { Tappable } from '../../../ui/tap/Tappable';
import { IconButton } from '../IconButton';
import { shapeRatio } from '../shapeRatio';
import type { TileProps } from './manifest';
import { TextBar } from './TextBar';
import { TileGradient } from './TileGradient';

interface Props {
  readonly item: TileProps;
  readonly width: number;
  readonly font: string;
}

/** A picture with its words and an icon. */
export function Cell({ item, width, font }: Props) {
  const { image, imageStyles = {}, title, iconButton, onPress } = item;
  const { rounding = 0, shape, shadow } = imageStyles;
  const height = Math.round(width / shapeRatio(shape));

  // A picture is asked for in the largest size it had, so that a narrower window loads nothing anew.
  const [shapeWidth, setShapeWidth] = useState(height);
  if (height > shapeWidth) setShapeWidth(height);

  return (
    <View style={[styles.cell, { width }]}>
      <Tappable
        action={onPress}
        accessibleName={title?.text}
        style={[{ borderRadius: rounding }, shadow && styles.raised]}
      >
        <Picture
          source={image}
          delivery={{ w: shapeWidth, h: shapeWidth }}
          style={{ width: '100%', height, borderRadius: rounding }}
        />
        <TileGradient {...title} rounding={rounding} />
        <TextBar title={title} icon={iconButton} rounding={rounding} font={font} />
      </Tappable>
      <View style={[styles.icon, iconButton?.position === 'bottom' ? styles.atBottom : styles.atTop]}>
        <IconButton {...iconButton} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { padding: 2 },
  raised: { boxShadow: '1px 1px 3px rgba(0, 0, 0, 0.15)' },
  icon: { position: 'absolute' },
  atTop: { top: 3, right: 3 },
  atBottom: { bottom: 2, right: 2 },
});
