import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import type { TileProps } from './manifest';

type Props = Pick<NonNullable<TileProps['title']>, 'enabled' | 'textPosition' | 'backgroundEffect'> & {
  readonly rounding: number;
};

const fromDark = ['rgba(0,0,0,.8)', 'rgba(0,0,0,.25)', '#FFFFFF00'] as const;
const toDark = ['#FFFFFF00', 'rgba(0,0,0,.25)', 'rgba(0,0,0,.8)'] as const;

/** Darkens a picture where words stand on it. */
export function TileGradient({ enabled, textPosition, backgroundEffect, rounding }: Props) {
  if (!enabled || backgroundEffect !== 'gradient') return null;
  return (
    <LinearGradient
      colors={textPosition === 'top' ? fromDark : toDark}
      style={[StyleSheet.absoluteFill, { borderRadius: rounding }]}
    />
  );
}
