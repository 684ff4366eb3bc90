import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { EASING, type AnimatedLayerProps } from './animatedLayerProps';

const easing = Easing.bezier(...EASING);

/** Moves and fades its children on the system's own animation driver. */
export function AnimatedLayer({
  place,
  from = place,
  duration,
  onArrive,
  inert = false,
  style,
  children,
}: AnimatedLayerProps) {
  const { x, y, opacity } = place;
  const [shown] = useState(() => ({
    x: new Animated.Value(from.x),
    y: new Animated.Value(from.y),
    opacity: new Animated.Value(from.opacity),
  }));
  const move = useEffectEvent((value: Animated.Value, toValue: number) =>
    Animated.timing(value, { toValue, duration, easing, useNativeDriver: true }),
  );
  const arrive = useEffectEvent(() => onArrive?.());

  useEffect(() => {
    const movement = Animated.parallel([move(shown.x, x), move(shown.y, y), move(shown.opacity, opacity)]);
    movement.start(({ finished }) => {
      if (finished) arrive();
    });
    return () => movement.stop();
  }, [shown, x, y, opacity]);

  const transform = [{ translateX: shown.x }, { translateY: shown.y }];
  return (
    <Animated.View
      style={[style, { transform, opacity: shown.opacity }]}
      pointerEvents={inert ? 'none' : 'auto'}
      aria-hidden={inert}
    >
      {children}
    </Animated.View>
  );
}
