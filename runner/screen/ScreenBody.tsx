import { KeyboardAvoidingView, ScrollView, StyleSheet, View, type ScrollViewProps } from 'react-native';
import { BodyScrollProvider } from '../context/bodyScroll';
import { useRunnerContext } from '../context/runnerContext';
import { useScreenActivity } from '../context/screenActivity';
import type { ScreenComponent } from '../definition/screen';
import { getListBody } from '../objects/listScreen';
import { ObjectRenderer } from '../objects/ObjectRenderer';
import { LoadingView } from '../views/LoadingView';
import { getMarginBottom } from './getMarginBottom';
import type { ScrollPosition } from './ScrollPosition';
import { useScrollKeys } from './useScrollKeys';

interface Props {
  readonly component: ScreenComponent;
  /** It shows that it waits for its data. */
  readonly pageWaits: boolean;
  /** How much lower than designed the content begins. */
  readonly shift: number;
  readonly position: ScrollPosition;
  readonly scrollEnabled: boolean;
  readonly onNearEnd: (isScrolled: boolean) => void;
}

/** Kept free below the last object. */
const ROOM_BELOW = 20;

export const isCentred = ({ layout }: ScreenComponent): boolean =>
  layout.body[0]?.responsivity.verticalPositioning === 'CENTER';

/** The objects that scroll. */
export function ScreenBody({ component, pageWaits, shift, position, scrollEnabled, onNearEnd }: Props) {
  const { activeDevice, host } = useRunnerContext();
  useScrollKeys(position.view, useScreenActivity().topScreen);
  const { body } = component.layout;
  const rest = getMarginBottom(component, activeDevice) + (host.previewType === 'web' ? 0 : ROOM_BELOW);
  const room = isCentred(component) ? null : { marginTop: shift, paddingBottom: rest };
  const loadIfNearEnd = (isScrolled = false) => {
    if (position.isNearEnd()) onNearEnd(isScrolled);
  };
  const scrolling: ScrollViewProps = {
    scrollEnabled,
    keyboardShouldPersistTaps: 'handled',
    showsVerticalScrollIndicator: false,
    scrollEventThrottle: 50,
    onLayout({ nativeEvent }) {
      position.sized(nativeEvent.layout.height);
      loadIfNearEnd();
    },
    onScroll({ nativeEvent }) {
      position.moved(nativeEvent.contentOffset.y);
      loadIfNearEnd(true);
    },
    onContentSizeChange(_, height) {
      position.filled(height);
      if (component.reverseScroll) position.view.current?.scrollToEnd();
      loadIfNearEnd();
    },
  };
  const listBody = getListBody(component);
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.room}>
      {listBody ? (
        <BodyScrollProvider
          value={{
            setView: position.setView,
            scrolling,
            above: Math.max(0, shift),
            below: rest,
          }}
        >
          <ObjectRenderer object={listBody} component={component} />
        </BodyScrollProvider>
      ) : (
        <ScrollView
          ref={position.view}
          role="main"
          style={styles.room}
          contentContainerStyle={[styles.content, room]}
          {...scrolling}
        >
          {body.map(object => (
            <ObjectRenderer key={object.id} object={object} component={component} />
          ))}
          {pageWaits && (
            <View style={styles.rest}>
              <LoadingView />
            </View>
          )}
        </ScrollView>
      )}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  content: { flexGrow: 1 },
  // What the objects leave free: their own room grows as well.
  rest: { flexGrow: 1000, minHeight: 72 },
});
