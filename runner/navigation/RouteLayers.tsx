import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { deviceFacts } from '../device/deviceFacts';
import { AnimatedLayer } from '../views/AnimatedLayer';
import { IN_PLACE, UNSEEN } from '../views/animatedLayerProps';
import { OpenRoute, type RouteHandlers } from './OpenRoute';
import type { Navigation, StackedRoute } from './routeStack';
import { SecondTapGuard } from './SecondTapGuard';
import { getDuration, getLayerPlaces } from './transitions';

interface Props extends RouteHandlers {
  readonly navigation: Navigation;
  /** The movement has come to its end. */
  readonly onSettle: () => void;
}

/** The top route above the one beneath it; deeper ones aren't mounted. */
export function RouteLayers({ navigation: { stack, movement }, onSettle, ...others }: Props) {
  const window = useWindowDimensions();
  const leaving = movement && 'leaving' in movement ? movement.leaving : null;
  const isEntering = movement !== null && !leaving;
  const [top, under] = leaving ? [leaving, stack[0]] : stack;

  const places = getLayerPlaces(top.transition, window, deviceFacts.platform);
  // At rest a see-through pop-up shows the page beneath it where it belongs.
  const covered = movement || !places.dimsUnder ? places.under : IN_PLACE;
  const duration = movement ? getDuration(top.transition) : 0;

  return (
    <View style={styles.window}>
      {under && (
        <AnimatedLayer
          key={keyOf(under)}
          place={leaving ? IN_PLACE : covered}
          duration={duration}
          inert
          style={styles.layer}
        >
          <OpenRoute {...others} route={under} screenKey={keyOf(under)} topScreen={leaving !== null} />
          {/* Stays with its screen: a new one would hold up taps on a screen that comes back. */}
          <SecondTapGuard />
          {places.dimsUnder && (
            <AnimatedLayer
              place={leaving ? UNSEEN : IN_PLACE}
              from={isEntering ? UNSEEN : undefined}
              duration={duration}
              style={styles.fader}
            />
          )}
        </AnimatedLayer>
      )}
      <AnimatedLayer
        key={keyOf(top)}
        place={leaving ? places.top : IN_PLACE}
        from={isEntering ? places.top : undefined}
        duration={duration}
        onArrive={onSettle}
        inert={leaving !== null}
        style={styles.layer}
      >
        <OpenRoute {...others} route={top} screenKey={keyOf(top)} topScreen={leaving === null} />
        <SecondTapGuard />
      </AnimatedLayer>
    </View>
  );
}

/** A screen's instance lives on when other ones come and go above it or beneath. */
const keyOf = ({ level, target }: StackedRoute) => `${level}-${target}`;

const styles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden', backgroundColor: '#222' },
  layer: { position: 'absolute', inset: 0 },
  fader: { position: 'absolute', inset: 0, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
});
