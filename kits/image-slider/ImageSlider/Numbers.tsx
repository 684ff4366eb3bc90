/*
 * Shows the place among the pictures as text on a pill. Pages count from 0, so page 1 of 3 reads
 * 2/3.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { ImageSliderProps } from './manifest';

interface Props {
  readonly page: number;
  readonly count: number;
  readonly look: NonNullable<ImageSliderProps['dots']>;
  /**
   * Used only where the look has no styles; otherwise bodyFont takes its place.
   */
  readonly font: string;
}

export const Numbers = ({ page, count, look, font }: Props) => (
  <View style={[styles.pill, { backgroundColor: look.backgroundColor, borderRadius: look.rounding }]}>
    <Text style={[{ color: look.textColor }, look.styles ? look.styles.bodyFont : { fontFamily: font }]}>
      {page + 1}/{count}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  pill: { paddingVertical: 4, paddingHorizontal: 8 },
});
