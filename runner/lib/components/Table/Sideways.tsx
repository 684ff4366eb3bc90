import { createContext, useContext, useMemo } from 'react';
import { Animated, StyleSheet, type ViewProps } from 'react-native';
import type { SidewaysProps } from './sidewaysProps';

const Scrolled = createContext(new Animated.Value(0));

/** A phone marks by itself what has the focus. */
export const RowPlace = ({ children }: SidewaysProps) => children;

/** What is wider than the window scrolls sideways. */
export function Sideways({ children }: SidewaysProps) {
  const scrolled = useMemo(() => new Animated.Value(0), []);
  const onScroll = useMemo(
    () => Animated.event([{ nativeEvent: { contentOffset: { x: scrolled } } }], { useNativeDriver: true }),
    [scrolled],
  );
  return (
    <Scrolled.Provider value={scrolled}>
      <Animated.ScrollView
        horizontal
        nestedScrollEnabled
        scrollEventThrottle={16}
        onScroll={onScroll}
        contentContainerStyle={styles.content}
      >
        {children}
      </Animated.ScrollView>
    </Scrolled.Provider>
  );
}

/** Keeps its place at the left edge while the rest scrolls. The system moves it by itself. */
export const Staying = ({ style, ...view }: ViewProps) => (
  <Animated.View
    {...view}
    style={[style, styles.above, { transform: [{ translateX: useContext(Scrolled) }] }]}
  />
);

const styles = StyleSheet.create({ content: { flexGrow: 1 }, above: { zIndex: 1 } });
