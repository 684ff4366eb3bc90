import {
  KeyboardAvoidingView,
  ScrollView,
  StyleSheet,
  View,
  type ScrollViewProps,
  type ViewStyle,
} from 'react-native';
import { BodyScrollProvider } from '../context/bodyScroll';
import { useRunnerContext } from '../context/runnerContext';
import { useScreenActivity } from '../context/screenActivity';
import type { ScreenComponent } from '../definition/screen';
import { getListBody } from '../objects/listScreen';
import { ObjectRenderer } from '../objects/ObjectRenderer';
import { LoadingView } from '../views/LoadingView';
import { getMarginBottom, getMarginTop } from './barMargins';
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
/** The height of the sign that the page waits. */
const SIGN = 48;

export const isCentred = ({ layout }: ScreenComponent): boolean =>
  layout.body[0]?.responsivity.verticalPositioning === 'CENTER';

/** The objects that scroll. */
export function ScreenBody({ component, pageWaits, shift, position, scrollEnabled, onNearEnd }: Props) {
  const { activeDevice, host } = useRunnerContext();
  useScrollKeys(position.view, useScreenActivity().topScreen);
  const { body } = component.layout;
  const rest = getMarginBottom(component, activeDevice) + (host.previewType === 'web' ? 0 : ROOM_BELOW);
  const end = rest + (pageWaits ? SIGN : 0);
  const room = isCentred(component) ? null : { marginTop: shift, paddingBottom: end };
  const loadIfNearEnd = (isScrolled = false) => {
    if (position.isNearEnd()) onNearEnd(isScrolled);
  };
  const scrolling: ScrollViewProps = {
    // In the browser, what gets the focus comes out from under the bars; so the last row is the end, which loads more.
    style: {
      scrollPaddingTop: shift + getMarginTop(component, activeDevice),
      scrollPaddingBottom: rest,
    } as ViewStyle,
    scrollEnabled,
    keyboardShouldPersistTaps: 'handled',
    showsVerticalScrollIndicator: false,
    scrollEventThrottle: 50,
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
    <KeyboardAvoidingView
      behavior="padding"
      style={styles.room}
      onLayout={({ nativeEvent }) => {
        position.sized(nativeEvent.layout.height);
        loadIfNearEnd();
      }}
    >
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
        <>
          <ScrollView
            ref={position.view}
            role="main"
            {...scrolling}
            style={[pageWaits ? styles.asHighAsFilled : styles.room, scrolling.style]}
            contentContainerStyle={[styles.content, room]}
          >
            {body.map(object => (
              <ObjectRenderer key={object.id} object={object} component={component} />
            ))}
          </ScrollView>
          {pageWaits && (
            <View style={[styles.sign, { marginTop: -end, marginBottom: rest }]}>
              <LoadingView />
            </View>
          )}
        </>
      )}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  content: { flexGrow: 1 },
  // Leaves the sign what is free. Where nothing is, that lies over the lower end of what is in sight.
  asHighAsFilled: { flexGrow: 0 },
  sign: { flexGrow: 1, minHeight: SIGN, pointerEvents: 'none' },
});
