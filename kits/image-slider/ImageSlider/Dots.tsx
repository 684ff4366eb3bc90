import { Pressable, StyleSheet, View } from 'react-native';
import type { ImageSliderProps } from './manifest';

interface Props {
  readonly page: number;
  readonly count: number;
  readonly look: NonNullable<ImageSliderProps['dots']>;
  readonly onChoose: (page: number) => void;
}

const BESIDE = 24;

/** One dot a picture; a tap shows the picture. */
export const Dots = ({ page, count, look, onChoose }: Props) => (
  <View role="tablist" style={styles.dots}>
    {Array.from({ length: count }, (_, dot) => (
      <Pressable
        key={dot}
        role="tab"
        aria-label={`${dot + 1}/${count}`}
        aria-selected={dot === page}
        // Keys reach the pictures themselves.
        tabIndex={-1}
        onPress={() => onChoose(dot)}
        style={[
          styles.reach,
          dot === 0 && styles.first,
          dot === count - 1 && styles.last,
          dot === page && styles.active,
        ]}
      >
        <View
          style={[
            styles.dot,
            { backgroundColor: dot === page ? look.activeColor : look.inactiveColor },
            dot !== page && styles.inactive,
          ]}
        />
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  dots: { maxWidth: '100%', flexDirection: 'row' },
  reach: {
    height: 40,
    width: 16,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // A tap beside the row means the dot at its end.
  first: { width: 16 + BESIDE, paddingLeft: BESIDE },
  last: { width: 16 + BESIDE, paddingRight: BESIDE },
  // Many dots overlap.
  active: { zIndex: 1 },
  // Dots lie on pictures of any colour.
  dot: { width: 8, height: 8, borderRadius: 4, boxShadow: '0px 0px 3px rgba(0, 0, 0, 0.5)' },
  inactive: { opacity: 0.6 },
});
